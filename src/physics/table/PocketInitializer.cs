namespace Zorvanta.Physics;

public sealed class PocketInitializer(PoolTableConfig tableConfig)
{
    /// <summary>How far a hole's centre lies outward from its pocket's mouth, in centimetres.</summary>
    public const float POCKET_OFFSET = 3.715f;

    public void InitializePocket(Pocket pocket, int number)
    {
        pocket.number = number;
        pocket.hole.radius = tableConfig.pocketRadius;
        float middle = tableConfig.tableWidth * 0.5f;
        float half = tableConfig.centerPocketMin * 0.5f;
        var mouth = new PocketMouth(tableConfig, number, middle - half, middle + half);
        pocket.hole.pos = mouth.Beyond(mouth.Middle, POCKET_OFFSET);
    }
}
