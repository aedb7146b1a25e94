using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Shows the outcome in a few words. Its layout is that of a win, and is changed for other outcomes.</summary>
public sealed class MatchSummaryRibbonView(Label ribbonText, Ribbon ribbon) : View
{
    static readonly SKColor LoserCloth = new(0xFF3F7479), LoserShade = new(0xFF1C3F45);

    /// <summary>The colour of the outcome.</summary>
    public SKColor Cloth => ribbon.Color;

    public void Render(MatchFinishInfo info)
    {
        var result = info.MatchResult;
        bool hasPersonWon = result.FirstPositionPlayers.Any(player => player.IsHuman());
        if (result.IsDraw()) Dress(Trans.Winner.DRAW);
        // With two people at one computer, or two computer opponents, "you" would be unclear.
        else if (hasPersonWon == result.SecondPositionPlayers.Any(player => player.IsHuman()))
            ribbonText.Text = Trans.Vars(Trans.Winner.PLAYER_WON, ("player", result.FirstPositionPlayers[0].ShownName()));
        else if (!hasPersonWon) Dress(Trans.Winner.YOU_LOSE);
    }

    void Dress(string text)
    {
        ribbonText.Text = text;
        ribbonText.Color = Palette.Ivory;
        (ribbon.Color, ribbon.Shade) = (LoserCloth, LoserShade);
    }
}
