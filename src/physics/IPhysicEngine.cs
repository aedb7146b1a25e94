namespace Zorvanta.Physics;

/// <summary>A table's world: its balls, cushions, holes and under-table surfaces, in the order in which they were made.</summary>
public interface IPhysicEngine
{
    /// <summary>One step of the given seconds; see <see cref="PhysicEvents"/> for what it reports.</summary>
    /// <param name="enableCache">Skip cushions out of reach; only for the table with pockets.</param>
    void Update(double deltaTime, bool enableCache);

    /// <summary>
    /// What the ball would hit first if it went along the given direction, or null. The contact's bodies are copies that
    /// stand where they touch and have the velocities they leave with; the ball arrives at speed 1, so the contact's
    /// time is the way to it. The direction is brought to length 1.
    /// </summary>
    ICollision? SimulateFirstBallCollision(Vec2 FirsBallVelocity, int ballIndex);

    IBall CreateBall();
    ISegment CreateSegment();
    IHole CreateHole();
    ISurface CreateSurface();
    List<IBall> GetBalls();
    List<ISegment> GetSegments();
    List<IHole> GetHoles();
    List<ISurface> GetSurfaces();
    PhysicDispatcher dispatcher { get; }

    /// <summary>Forgets the collisions so far; done before every shot.</summary>
    void ResetCollisions();

    /// <summary>
    /// A fingerprint of all that moves: positions, velocities, spins and layers. Equal worlds have equal ones, on every
    /// system.
    /// </summary>
    ulong Hash();
}
