namespace Zorvanta.Physics;

/// <summary>One contact of a ball.</summary>
public sealed class Collision
{
    public const string COLLISION_BALL = "ball";
    public const string COLLISION_SEGMENT = "segment";
    public const string COLLISION_BORDER = "border";
    public const string COLLISION_HOLE = "hole";
    public const string COLLISION_SURFACE = "surface";

    /// <summary>One of the constants of <see cref="Collision"/>.</summary>
    public required string type { get; init; }

    /// <summary>Seconds from the start of the sub-step that found it.</summary>
    public double time { get; set; }

    /// <summary>The ball; of two balls the one with the lower number.</summary>
    public required Ball subject { get; init; }

    /// <summary>What it meets: the other ball, the segment (also when its end point is hit), the hole or the surface.</summary>
    public required Body subjectColl { get; init; }

    /// <summary>The end point hit, for a contact of type "border" only.</summary>
    public Vec2? border { get; init; }

    /// <summary>Whether the ball bounces off: not for holes and surfaces.</summary>
    public bool isRigid { get; init; }

    /// <summary>How hard the contact was, once its reaction is applied: 1 is a full-power shot straight on.</summary>
    public double force { get; set; } = 1;

    public bool isBallCollision() => type == COLLISION_BALL;

    public static Collision CreateBallCollision(Ball subject, Ball subjectColl, double time) =>
        new() { type = COLLISION_BALL, isRigid = true, subject = subject, subjectColl = subjectColl, time = time };

    public static Collision CreateSegmentCollision(Ball subject, Segment subjectColl, double time) =>
        new() { type = COLLISION_SEGMENT, isRigid = true, subject = subject, subjectColl = subjectColl, time = time };

    public static Collision CreateSegmentBorderCollision(Ball subject, Segment subjectColl, Vec2 border, double time) =>
        new()
        {
            type = COLLISION_BORDER,
            isRigid = true,
            subject = subject,
            subjectColl = subjectColl,
            border = border,
            time = time,
        };

    public static Collision CreateHoleCollision(Ball subject, Hole subjectColl, double time) =>
        new() { type = COLLISION_HOLE, subject = subject, subjectColl = subjectColl, time = time };

    public static Collision CreateSurfaceCollision(Ball subject, Surface subjectColl, double time) =>
        new() { type = COLLISION_SURFACE, subject = subject, subjectColl = subjectColl, time = time };
}
