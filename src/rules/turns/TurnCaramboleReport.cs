namespace Zorvanta.Rules;

/// <param name="CarambolesCount">
/// The cushions that the cue ball touched before it reached the second object ball; 0 when it missed one of the two.
/// </param>
/// <param name="IsLongCarambole">Whether the cushions touched in the whole shot span the length of the table.</param>
public sealed record TurnCaramboleReport(int CarambolesCount, bool IsLongCarambole);
