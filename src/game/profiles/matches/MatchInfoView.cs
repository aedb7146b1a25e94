using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>One match: who met, how it ended, when, where and for how much.</summary>
public sealed class MatchInfoView : View
{
    public const string RESOURCES_NAME = "Matches Info Panel";

    const float Width = 760, Height = 600, CardWidth = 296;

    public static DisplayObject Build() =>
        Surfaces.Panel(() => Trans.MatchesList.MATCH_INFORMATION, Width, Height).With(new MatchInfoView());

    public void BindMatch(MatchInfo match)
    {
        float step = Math.Min(340, (Width - 60) / Math.Max(1, match.Players.Count));
        for (int i = 0; i < match.Players.Count; i++)
        {
            var player = match.Players[i];
            var card = PlayerInfoView.Card(CardWidth);
            card.Get<PlayerInfoView>()!.BindPlayer(player, MatchOutcome.PointsOf(match, player));
            if (MatchOutcome.HasWon(match, player)) card.Add(Icons.Create(Icons.Trophy, 44, Palette.BrassLight).At(86, 100));
            Object.Add(card.At((i - (match.Players.Count - 1) / 2f) * step, 52));
        }
        var outcome = MatchOutcome.Of(match, null);
        Object.With(
            Marks.Chip(outcome.Text, outcome.Color, 140).At(0, 110),
            Surfaces.Bed(Width - 80, 146).At(0, -190).With(
                Line(() => Modes(match), Typography.Heading, Palette.Ivory, 46),
                Line(() => MatchTexts.Date(match.CreatedAt), Typography.Body, Palette.Mist, 14),
                Line(() => match.IsOpen ? Trans.MatchesList.live : MatchTexts.Duration(match),
                    Typography.Body, Palette.Mist, -16),
                Line(() => $"{Trans.Words.BetDots} {MyUtils.NumberToPoints(match.Venue.Bet)}  ·  #{match.Id}",
                    Typography.Small, Palette.Mist, -48)));

        static DisplayObject Line(Func<string> text, TextStyle style, SKColor color, float y) =>
            Texts.Line(text, style, color, Width - 120).At(0, y);
    }

    static string Modes(MatchInfo match) => string.Join(" · ", new[] { match.TypeModeA, match.TypeModeB, match.TypeModeC }
        .OfType<IGameMode>().Select(mode => Trans.GameGet($"Limbo/title_{mode.Name.ToLowerInvariant()}"))
        .Where(title => title.Length > 0));
}
