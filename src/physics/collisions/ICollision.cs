namespace Zorvanta.Physics;

/// <summary>One contact of a ball.</summary>
public interface ICollision
{
    /// <summary>One of the constants of <see cref="Collision"/>.</summary>
    string type { get; set; }

    /// <summary>Seconds from the start of the sub-step that found it.</summary>
    double time { get; set; }

    /// <summary>The ball; of two balls the one with the lower number.</summary>
    IDynamicBody subject { get; set; }

    /// <summary>What it meets: the other ball, the segment (also when its end point is hit), the hole or the surface.</summary>
    IBody subjectColl { get; set; }

    /// <summary>The end point hit, for a contact of type "border" only.</summary>
    Vec2? border { get; set; }

    /// <summary>Whether the ball bounces off: not for holes and surfaces.</summary>
    bool isRigid { get; set; }

    /// <summary>How hard the contact was, once its reaction is applied: 1 is a full-power shot straight on.</summary>
    double force { get; set; }

    bool isBallCollision();
}
