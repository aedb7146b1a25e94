using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Converts between the table's centimetres and the screen's units. Both start at the table's lower left corner.
/// </summary>
public sealed class PoolBoardTransformer
{
    float ratio = 1;

    public void InitializeRatio(float viewWidth, float tableWidth) => ratio = viewWidth / tableWidth;

    public Vec2 TransformToView(Vec2 point) => TransformToView(point, new Vec2());

    public Vec2 TransformToView(Vec2 point, Vec2 output)
    {
        output.SetValues(point.x * ratio, point.y * ratio);
        return output;
    }

    public Vec2 TransformToPhysic(Vec2 point) => new(point.x / ratio, point.y / ratio);
}
