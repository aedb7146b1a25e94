/*
 * Pairs bounce and force for a line; segment contacts are delegated here.
 */
namespace Zorvanta.Physics;

public interface IBallToLineReactor : IReactor<ILine>, IReactionForceCalculator<ILine>;
