namespace Zorvanta.Physics;

public abstract class DynamicBody : Body, IDynamicBody
{
    public Vec2 vel { get; set; } = new();
    public Vec2 pos { get; set; } = new();

    public virtual bool isMoving() => vel.x != 0 || vel.y != 0;

    public void ResetDynamicValues() => vel.SetValues(0, 0);

    public Vec2 getPositionAfterDeltaTime(double deltaTime) => getPositionAfterDeltaTime(deltaTime, new Vec2());

    public Vec2 getPositionAfterDeltaTime(double deltaTime, Vec2 vectorToBeSetted)
    {
        vectorToBeSetted.SetValues(pos.x + vel.x * deltaTime, pos.y + vel.y * deltaTime);
        return vectorToBeSetted;
    }
}
