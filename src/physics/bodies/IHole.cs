/*
 * Adds no members to ICircle; it only tells holes from balls.
 */
namespace Zorvanta.Physics;

public interface IHole : ICircle;
