using Zorvanta.Engine;
using Zorvanta.Game.Equipment;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// The table's scale and height on a screen, in UI units. On a wide screen the table takes the whole height under the players'
/// plates, and the tools for the shot lie beside it.
/// </summary>
public readonly record struct TablePlace(float Scale, float Y, bool IsWide)
{
    /// <summary>The width that the tools need on each side.</summary>
    const float Side = 88;

    const float Top = 276, BottomMargin = 13, LeastGain = 1.04f;

    public static TablePlace On(ScreenSize screen)
    {
        float bottom = BottomMargin - screen.UnitHeight / 2;
        float scale = Math.Min(
            (Top - bottom) / 2 / TableMeasures.HalfOuterHeight,
            (screen.UnitWidth / 2 - Side) / TableMeasures.HalfOuterWidth);
        return scale < LeastGain ? new TablePlace(1, TableMeasures.Y, false) : new TablePlace(scale, (Top + bottom) / 2, true);
    }
}
