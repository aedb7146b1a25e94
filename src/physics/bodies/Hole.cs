namespace Zorvanta.Physics;

/// <summary>The opening of a pocket, over which balls fall.</summary>
public sealed class Hole : Circle;
