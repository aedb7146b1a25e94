using SkiaSharp;
using Zorvanta.Physics;

namespace Zorvanta.Game.Equipment;

/// <summary>
/// The outlines of the table in centimetres, based on the measures of the physics. The origin is the top left corner of the
/// cloth, and y grows downwards. The table is symmetrical, so nothing else depends on that.
/// </summary>
public sealed class TableShape(bool hasPockets)
{
    /// <summary>The distance from the cushions' noses to the outer edge of the frame. The middle pockets just fit in.</summary>
    public const float Border = 20;

    public const float CornerRadius = 9;

    static readonly PoolTableConfig Config = new();

    public static readonly float Width = Config.tableWidth;
    public static readonly float Height = Config.tableHeight;
    public static readonly float Cushion = Config.cushionWidth;
    public static readonly float BallRadius = Config.ballRadius;
    public static readonly float PocketRadius = Config.pocketRadius;

    public static readonly SKRect Cloth = new(0, 0, Width, Height);
    public static readonly SKRect Bed = SKRect.Inflate(Cloth, Cushion, Cushion);
    public static readonly SKRect Outer = SKRect.Inflate(Cloth, Border, Border);

    /// <summary>The corners of each cushion: two at its nose, then two at its back.</summary>
    public IReadOnlyList<SKPoint[]> Cushions { get; } = hasPockets ? PocketTable() : PlainTable();

    public IReadOnlyList<SKPoint> Pockets { get; } = hasPockets ? PocketCentres() : [];

    static SKPoint[][] PlainTable()
    {
        float w = Width, h = Height, c = Cushion;
        return
        [
            [new(0, 0), new(w, 0), new(w + c, -c), new(-c, -c)],
            [new(w, 0), new(w, h), new(w + c, h + c), new(w + c, -c)],
            [new(w, h), new(0, h), new(-c, h + c), new(w + c, h + c)],
            [new(0, h), new(0, 0), new(-c, -c), new(-c, h + c)],
        ];
    }

    static SKPoint[][] PocketTable()
    {
        float w = Width, h = Height, c = Cushion;
        float corner = Config.cornerPocket, cornerBack = Config.cornerPocketMin;
        float middle = Config.centerPocket / 2, middleBack = Config.centerPocketMin / 2;
        SKPoint[][] half =
        [
            [new(corner, 0), new(w / 2 - middle, 0), new(w / 2 - middleBack, -c), new(cornerBack, -c)],
            [new(w / 2 + middle, 0), new(w - corner, 0), new(w - cornerBack, -c), new(w / 2 + middleBack, -c)],
            [new(w, corner), new(w, h - corner), new(w + c, h - cornerBack), new(w + c, cornerBack)],
        ];
        return [.. half, .. half.Select(points => points.Select(p => new SKPoint(w - p.X, h - p.Y)).ToArray())];
    }

    static SKPoint[] PocketCentres()
    {
        // As far behind the pocket's mouth as the holes that catch the balls in the physics.
        const float behind = 3.715f;
        float corner = (Config.cornerPocketMin - Cushion) / 2 - behind / MathF.Sqrt(2), side = -Cushion - behind;
        return
        [
            new(corner, corner), new(Width / 2, side), new(Width - corner, corner),
            new(Width - corner, Height - corner), new(Width / 2, Height - side), new(corner, Height - corner),
        ];
    }
}
