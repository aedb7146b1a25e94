/*
 * Shows three tiles in a row: the position in the general ranking, the one in the monthly ranking,
 * and the number of medals. Create builds them with dashes, and BindRanking and BindMedals fill
 * them independently, so their data may arrive in either order. Only the medals tile reacts to
 * clicks.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>A player's positions in the rankings, and their medals.</summary>
public sealed class UserProfileRankingView : Component
{
    const string Unknown = "–";

    readonly Label total = Number(), month = Number(), medals = Number();

    public static DisplayObject Create(float width, float height, Action showMedals)
    {
        var view = new UserProfileRankingView();
        // Three tiles have two gaps between them, so both are taken off before the width is
        // divided.
        float tileWidth = (width - 2 * Measures.Near) / 3;
        view.total.Group = view.month.Group = view.medals.Group = new LabelGroup();
        return Layout.Row(Measures.Near, Texts.SetAlike(
            Tile(view.total, () => Trans.Ranking.FILTER_GENERAL),
            Tile(view.month, () => Trans.Ranking.FILTER_MONTHLY),
            Tile(view.medals, () => Trans.UserProfile.medals)
                .With(new TouchArea { Clicked = showMedals }).With(new Button()).With(new SoundButtonView()))).With(view);

        DisplayObject Tile(Label number, Func<string> caption) => Surfaces.Bed(tileWidth, height).With(
            new DisplayObject("Number") { Components = { number } }.At(0, 13),
            Texts.Line(caption, Typography.Caption, Palette.Mist, tileWidth - 12).At(0, -22));
    }

    /// <param name="hasPoints">Players without points come last in the ranking, so no position is shown for them.</param>
    public void BindRanking(RankingResponse ranking, bool hasPoints)
    {
        // The check for points applies only to the general position; the monthly one depends on
        // its own place.
        total.Text = hasPoints ? Place(ranking.TotalRanking) : Unknown;
        month.Text = Place(ranking.MonthRanking);
    }

    public void BindMedals(int count) => medals.Text = count > 0 ? MyUtils.NumberToPoints(count) : Unknown;

    /// <summary>
    /// Positions start at 1, so 0 or less means that there is none and gives the dash.
    /// </summary>
    static string Place(long place) => place > 0 ? $"#{MyUtils.NumberToPoints(place)}" : Unknown;

    /// <summary>
    /// Returns a new label per call, because the three tiles show different texts.
    /// </summary>
    static Label Number() => new()
    {
        Text = Unknown,
        Style = Typography.Title with { Size = 30 },
        Color = Palette.BrassLight,
        MaxWidth = 190,
        ShrinkToFit = true,
    };
}
