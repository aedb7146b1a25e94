/*
 * Offers a reaction only; this contract has no force calculation for holes.
 */
namespace Zorvanta.Physics;

public interface IBallToHoleReactor : IReactor<IHole>;
