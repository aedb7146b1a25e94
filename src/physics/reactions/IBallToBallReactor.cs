/*
 * Joins the reaction and the force calculation for two balls that touch.
 */
namespace Zorvanta.Physics;

public interface IBallToBallReactor : IReactor<IBall>, IReactionForceCalculator<IBall>;
