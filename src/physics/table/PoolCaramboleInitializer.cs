namespace Zorvanta.Physics;

public sealed class PoolCaramboleInitializer(PoolTableConfig tableConfig) : PoolBallInitializer(tableConfig)
{
    /// <summary>How far the white ball lies beside the head spot, in centimetres.</summary>
    public const double CUE_OFFSET = 15.2;

    protected override Vec2 GetPosition(int number)
    {
        var position = number == PoolBall.CARAMBOLE_RED_NUMBER ? GetFootSpot() : GetHeadSpot();
        if (number == PoolBall.WHITE_NUMBER) position.y += CUE_OFFSET;
        return position;
    }
}
