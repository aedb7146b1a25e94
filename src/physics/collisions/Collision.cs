namespace Zorvanta.Physics;

public sealed class Collision : ICollision
{
    public const string COLLISION_NONE = "none";
    public const string COLLISION_BALL = "ball";
    public const string COLLISION_SEGMENT = "segment";
    public const string COLLISION_BORDER = "border";
    public const string COLLISION_HOLE = "hole";
    public const string COLLISION_SURFACE = "surface";

    public string type { get; set; } = COLLISION_NONE;
    public double time { get; set; }
    public IDynamicBody subject { get; set; } = null!;
    public IBody subjectColl { get; set; } = null!;
    public Vec2? border { get; set; }
    public bool isRigid { get; set; }
    public double force { get; set; } = 1;

    public bool isBallCollision() => type == COLLISION_BALL;

    public static ICollision CreateBallCollision(IDynamicBody subject, IBody subjectColl, double time) =>
        new Collision { type = COLLISION_BALL, isRigid = true, subject = subject, subjectColl = subjectColl, time = time };

    public static ICollision CreateSegmentCollision(IDynamicBody subject, IBody subjectColl, double time) =>
        new Collision { type = COLLISION_SEGMENT, isRigid = true, subject = subject, subjectColl = subjectColl, time = time };

    public static ICollision CreateSegmentBorderCollision(IDynamicBody subject, IBody subjectColl, Vec2 border, double time) =>
        new Collision
        {
            type = COLLISION_BORDER,
            isRigid = true,
            subject = subject,
            subjectColl = subjectColl,
            border = border,
            time = time,
        };

    public static ICollision CreateHoleCollision(IDynamicBody subject, IBody subjectColl, double time) =>
        new Collision { type = COLLISION_HOLE, subject = subject, subjectColl = subjectColl, time = time };

    public static ICollision CreateSurfaceCollision(IDynamicBody subject, IBody subjectColl, double time) =>
        new Collision { type = COLLISION_SURFACE, subject = subject, subjectColl = subjectColl, time = time };
}
