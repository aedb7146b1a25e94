namespace Zorvanta.Physics;

/// <summary>A quadrilateral under the table that pushes the balls on it.</summary>
public sealed class Surface : Body
{
    public Vec2 P1 { get; set; } = new();
    public Vec2 P2 { get; set; } = new();
    public Vec2 P3 { get; set; } = new();
    public Vec2 P4 { get; set; } = new();

    /// <summary>Added to the velocity of every ball on the surface each time the contact is applied.</summary>
    public Vec2 force { get; set; } = new();
}
