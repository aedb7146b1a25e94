namespace Zorvanta.Physics;

/// <summary>A quadrilateral under the table that pushes the balls on it.</summary>
public interface ISurface : IBody
{
    Vec2 P1 { get; set; }
    Vec2 P2 { get; set; }
    Vec2 P3 { get; set; }
    Vec2 P4 { get; set; }

    /// <summary>Added to the velocity of every ball on the surface each time the contact is applied.</summary>
    Vec2 force { get; set; }
}
