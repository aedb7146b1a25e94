/*
 * Keeps the scene fitted to the screen: it arranges at the start, and again in any frame whose
 * screen differs from the last arranged one. Arrange places the table first, because the table's
 * scale gives the edge from which the plates and tools are placed.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>Fits the table to the screen, and arranges the tools around it.</summary>
sealed class MatchArrangement(
    DisplayObject table, HudLayout hud, TipView tip, DisplayObject options, DisplayObject talk, DisplayObject power,
    DisplayObject spin, ToastPlace toasts)
    : Component, IFrameUpdated, IStarted
{
    const float BottomY = -338, ToolX = 454, MostSide = 64, ButtonStep = 66;

    ScreenSize arranged;

    void IStarted.OnStart() => Arrange();

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (arranged != Stage.Screen) Arrange();
    }

    void Arrange()
    {
        // Remembered so that the next frames do nothing until the screen changes again.
        arranged = Stage.Screen;
        var place = TablePlace.On(arranged);
        (table.Scale, table.Y) = (place.Scale, place.Y);

        if (tip.Object.IsActive) tip.Arrange();

        float edge = TableMeasures.HalfOuterWidth * place.Scale;
        hud.Spread(edge);

        // On a wide screen the tools stand 64 units beyond the table or, if that is nearer,
        // halfway to the screen's side: an edge of 500 and a half width of 560 give min(564, 530)
        // = 530.
        float toolX = place.IsWide ? Math.Min(edge + MostSide, (edge + arranged.UnitWidth / 2) / 2) : ToolX;
        (options.X, options.Y) = (-toolX, BottomY);
        // Single throws unless the options' tree holds exactly one such view.
        options.GetInTree<OptionsGameLayerView>().Single().Arrange(isBeside: place.IsWide);
        (talk.X, talk.Y) = place.IsWide ? (-toolX, BottomY + ButtonStep) : (ButtonStep - toolX, BottomY);
        (spin.X, spin.Y) = (toolX, BottomY);
        // Beside the table the bar is pulled down.
        (power.X, power.Y, power.Rotation) = place.IsWide ? (toolX, place.Y + 50, 90) : (0, BottomY, 0);
        PowerBarLayout.Arrange(power, isBeside: place.IsWide);
        // On the upper rail, between the players' plates and the cloth.
        toasts.Top = place.Y + TableMeasures.HalfOuterHeight * place.Scale;
    }
}
