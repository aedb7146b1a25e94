using SkiaSharp;
using Zorvanta.Game.Ui;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Equipment;

/// <summary>Paints the shadow of a table on the floor, or the light that it emits, in the table's centimetres.</summary>
public static class TableShadow
{
    public static void Paint(SKCanvas canvas, SKColor colour)
    {
        bool isLight = colour != SKColors.Black;
        using var wide = Fill(colour.Fade(isLight ? 0.5f : 0.55f)).Blurred(9);
        canvas.DrawRoundRect(TableShape.Outer, TableShape.CornerRadius, TableShape.CornerRadius, wide);
        using var near = Fill(isLight ? colour.Fade(0.7f) : Black(0.7f)).Blurred(2.5f);
        canvas.DrawRoundRect(TableShape.Outer, TableShape.CornerRadius, TableShape.CornerRadius, near);
    }
}
