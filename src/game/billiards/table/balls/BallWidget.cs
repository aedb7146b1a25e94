using System.Numerics;
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;

namespace Zorvanta.Game.Billiards;

/// <summary>A ball as it lies on the table.</summary>
public sealed class BallWidget : Widget
{
    /// <summary>The opacity of a ball in the dark of a pocket.</summary>
    const float UnderTableAlpha = 0.6f;

    static readonly SKPath Pockets = PocketsOnScreen();

    BallPainter? painter;

    public Quaternion Orientation { get; set; } = Quaternion.Identity;

    /// <summary>See <see cref="BallPainter.Draw"/>.</summary>
    public SKPoint TowardsLamp { get; set; }

    /// <summary>Whether the ball was potted. It is then visible only through the pockets.</summary>
    public bool IsUnderTable { get; set; }

    public void Dress(BallSkin skin, SKColor cloth)
    {
        if (painter?.Skin == skin) return;
        painter?.Dispose();
        painter = new BallPainter(skin, cloth);
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        canvas.Translate(Width / 2, Height / 2);
        if (!IsUnderTable)
        {
            painter?.Draw(canvas, Width / 2, Orientation, TowardsLamp, alpha);
            return;
        }
        canvas.Save();
        canvas.Translate(-Object.X, Object.Y);
        canvas.ClipPath(Pockets, antialias: true);
        canvas.Translate(Object.X, -Object.Y);
        painter?.Draw(canvas, Width / 2, Orientation, TowardsLamp, alpha * UnderTableAlpha);
        canvas.Restore();
    }

    protected override void Describe(Look look)
    {
        look.Add(painter);
        look.Add(Orientation);
        look.Add(TowardsLamp);
        look.Add(IsUnderTable);
    }

    protected override void OnDestroyed() => painter?.Dispose();

    /// <summary>The pockets' openings from the lower left corner of the cloth, y down, as the balls are placed.</summary>
    static SKPath PocketsOnScreen()
    {
        using var openings = new SKPathBuilder();
        float scale = TableMeasures.UnitsPerCentimetre;
        foreach (var pocket in new TableShape(hasPockets: true).Pockets)
            openings.AddCircle(pocket.X * scale, (pocket.Y - TableShape.Height) * scale, TableShape.PocketRadius * scale);
        return openings.Detach();
    }
}
