/*
 * Prepares an existing ball for its number and supplies the head spot.
 */
namespace Zorvanta.Physics;

public interface IPoolBallInitializer
{
    void InitializeBall(IPoolBall poolBall, int number);
    Vec2 GetHeadSpot();
}
