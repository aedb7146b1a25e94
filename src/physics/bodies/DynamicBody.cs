/*
 * Gives a body a position and a velocity, and moves it in a straight line without friction.
 */
namespace Zorvanta.Physics;

public abstract class DynamicBody : Body
{
    public Vec2 vel { get; set; } = new();
    public Vec2 pos { get; set; } = new();

    /// <summary>
    /// Compares with exact zero, so even tiny speeds count.
    /// </summary>
    public virtual bool isMoving() => vel.x != 0 || vel.y != 0;

    public void ResetDynamicValues() => vel.SetValues(0, 0);

    public void Move(double deltaTime) => pos.SetValues(pos.x + vel.x * deltaTime, pos.y + vel.y * deltaTime);
}
