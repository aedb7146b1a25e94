namespace Zorvanta.Physics;

public interface IMotionManager
{
    void UpdatePositions(IBall[] balls, double deltaTime);

    /// <summary>What the cloth does to the balls in one step.</summary>
    void UpdateVelocities(IBall[] balls);

    void UpdateVelocity(IBall ball);
    bool AreAllBallsSlept(IBall[] balls);
}
