/*
 * Presents one match on a titled panel, with player cards above, the outcome in the middle and a
 * bed of facts below. Build makes the empty panel, and BindMatch fills it once, adding to what is
 * there. Points and winners come from MatchOutcome and the score from MatchTexts, as in the rows
 * of the match list, so both views follow the same rules.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The panel of one match: the players, the result, the time, the venue and the stake.</summary>
public sealed class MatchInfoView : View
{
    public const string RESOURCES_NAME = "Matches Info Panel";

    const float Width = 760, Height = 600, CardWidth = 296;

    public static DisplayObject Build() =>
        Surfaces.Panel(() => Trans.MatchesList.MATCH_INFORMATION, Width, Height).With(new MatchInfoView());

    public void BindMatch(MatchInfo match)
    {
        // Up to two players stand 340 apart; more share 700 units, so four stand 175 apart. The
        // divisor is kept at 1 or more for a match without players.
        float step = Math.Min(340, (Width - 60) / Math.Max(1, match.Players.Count));
        for (int i = 0; i < match.Players.Count; i++)
        {
            var player = match.Players[i];
            var card = PlayerInfoView.Card(CardWidth);
            card.Get<PlayerInfoView>()!.BindPlayer(player, MatchOutcome.PointsOf(match, player));
            if (MatchOutcome.HasWon(match, player)) card.Add(Marks.Cup(50).At(64, 14));
            // Subtracting half of the last index centres the row: two cards are at -170 and 170.
            Object.Add(card.At((i - (match.Players.Count - 1) / 2f) * step, 52));
        }
        Object.With(BuildOutcome(match).At(0, 110), BuildFacts(match).At(0, -190));
    }

    /// <summary>Shows the score. The result needs a word only if there is no winner, who would have a cup.</summary>
    static DisplayObject BuildOutcome(MatchInfo match)
    {
        string score = MatchTexts.Score(match);
        var middle = score.Length > 0 ? Marks.Versus(text: score) : Marks.Versus();
        if (match.Players.Any(player => MatchOutcome.HasWon(match, player))) return middle;
        // With no side given, this says live, cancelled or draw. It falls back to "vs" if there is
        // a decisive result but none of the listed players matches its winners.
        var outcome = MatchOutcome.Of(match, null);
        var word = Marks.Chip(outcome.Text, outcome.Color, 140);
        // Without a score, the word stands alone and the versus mark is left out.
        return score.Length > 0 ? new DisplayObject("Outcome").With(word.At(0, 28), middle.At(0, -18)) : word;
    }

    static DisplayObject BuildFacts(MatchInfo match)
    {
        // The text gets 680 - 104 - 70 = 506 units and starts at -192, which is 22 to the right of
        // the picture's edge at -214.
        const float width = Width - 80, height = 146, picture = 104, textWidth = width - picture - 70;
        var facts = Surfaces.Bed(width, height).With(
            Line(() => Modes(match), Typography.Heading, Palette.Ivory, 46),
            Line(() => $"{MatchTexts.Venue(match)}  ·  {Trans.Words.BetDots} {MyUtils.NumberToPoints(match.Venue.Bet)}",
                Typography.Body, Palette.Mist, 15),
            Line(() => MatchTexts.Date(match.CreatedAt) + (match.IsOpen ? "" : $"  ·  {MatchTexts.Duration(match)}"),
                Typography.Small, Palette.Mist, -17),
            Line(() => $"#{match.Id}", Typography.Caption, Palette.Faint, -47));
        // A venue without a picture leaves that space empty, and the text keeps its place.
        if (VenuePictures.CreateIcon(match.Venue.Name, picture) is { } venue) facts.Add(venue.At((picture - width) / 2 + 22, 0));
        return facts;

        static DisplayObject Line(Func<string> text, TextStyle style, SKColor color, float y) =>
            Texts.Line(text, style, color, textWidth, TextAlign.Left).At(picture + 44 - width / 2, y);
    }

    /// <summary>
    /// OfType drops modes that are null, and modes with an empty title are skipped, so the line can
    /// be empty. Lowercasing is invariant so that the translation key does not depend on the
    /// system's language.
    /// </summary>
    static string Modes(MatchInfo match) => string.Join(" · ", new[] { match.TypeModeA, match.TypeModeB, match.TypeModeC }
        .OfType<IGameMode>().Select(mode => Trans.GameGet($"Limbo/title_{mode.Name.ToLowerInvariant()}"))
        .Where(title => title.Length > 0));
}
