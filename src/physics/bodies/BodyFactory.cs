/*
 * Makes a fresh body on each call and keeps no reference, whereas PhysicEngine's own create
 * methods also append theirs.
 */
namespace Zorvanta.Physics;

public sealed class BodyFactory
{
    public IBall createBall() => new Ball();

    public ISegment createSegment(Vec2 P1, Vec2 P2, double normalAttenuation, double globalAttenuation) =>
        new Segment(P1, P2, normalAttenuation, globalAttenuation);

    public IHole createHole() => new Hole();

    public ISurface createSurface() => new Surface();
}
