/*
 * Describes a body with position and velocity, which can also tell where it will be later.
 */
namespace Zorvanta.Physics;

public interface IDynamicBody : IBody
{
    Vec2 vel { get; set; }
    Vec2 pos { get; set; }
    bool isMoving();
    void ResetDynamicValues();
    Vec2 getPositionAfterDeltaTime(double deltaTime);
    Vec2 getPositionAfterDeltaTime(double deltaTime, Vec2 vectorToBeSetted);
}
