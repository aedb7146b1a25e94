namespace Zorvanta.Physics;

/// <summary>For a ball that hits an end point of a segment.</summary>
public interface IBallToBorderReactor : IReactor<Vec2>, IReactionForceCalculator<Vec2>;
