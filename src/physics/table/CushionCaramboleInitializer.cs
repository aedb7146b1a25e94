/*
 * Lays the cushions of a table without pockets, each running unbroken from one corner to the next.
 */
namespace Zorvanta.Physics;

public sealed class CushionCaramboleInitializer(PoolTableConfig tableConfig, PhysicConfig physicConfig) : ICushionInitializer
{
    public void InitializeCushion(Cushion cushion, int number)
    {
        cushion.number = number;
        cushion.type = Cushion.TABLE_TYPE;
        // The corner number wraps at 4, so cushion 3 runs from (tableWidth, 0) to corner 4 % 4 = 0
        // and closes the ring.
        cushion.Segment.SetPoints(GetCorner(number), GetCorner(number + 1));
        cushion.Segment.SetAttenuation(physicConfig.lineNormalAttenuation, physicConfig.lineGlobalAttenuation);
    }

    public List<Vec2>? GetUnderCushionPointsByNumber(int cushionNumber) => null;

    Vec2 GetCorner(int number) => (number % 4) switch
    {
        0 => new(0, 0),
        1 => new(0, tableConfig.tableHeight),
        2 => new(tableConfig.tableWidth, tableConfig.tableHeight),
        _ => new(tableConfig.tableWidth, 0),
    };
}
