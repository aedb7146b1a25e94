namespace Zorvanta.Rules;

/// <summary>A shot that a computer opponent considered.</summary>
/// <param name="Score">The higher, the better; 0 for a shot that scores nothing.</param>
public sealed record ActionScore(ShotAction Action, double Score, ShotType Type);
