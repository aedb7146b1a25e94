/*
 * Lists a player's monthly medals in a scrolling panel. Build creates the panel with an empty
 * list, and ShowMedals sorts the medals, stores them and tells the list how many rows there are.
 * The list then has CreateRow build rows by index from the stored array.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The medals of a player's best months, the newest first.</summary>
public sealed class UserProfileMedalsView : Component
{
    public const string RESOURCES_NAME = "User Medals Panel";

    const float Width = 700, Height = 620, ListWidth = 620, ListHeight = 500;

    readonly ListView list;
    readonly ListNote note = new();
    LocalizedText title = null!;
    RankingMedal[] medals = [];

    UserProfileMedalsView() => list = new(ListWidth, ListHeight, Measures.RowHeight, CreateRow);

    public static DisplayObject Build()
    {
        var view = new UserProfileMedalsView();
        return Surfaces.Panel(() => Trans.UserProfile.monthly_medals, Width, Height, out view.title).With(view).With(
            new DisplayObject("List").With(view.list).At(-6, -30),
            view.note.Create(ListWidth - 60).At(0, -30));
    }

    public void ShowMedals(IReadOnlyList<RankingMedal> all)
    {
        // Months are names, so their place in RankingMedal.Months decides the order: March 2021
        // comes before January 2021, and both before December 2020. The array must be stored
        // before list.Show, because CreateRow reads it.
        medals = [.. all.OrderByDescending(medal => medal.year)
            .ThenByDescending(medal => RankingMedal.Months.IndexOf(medal.month))];
        title.Text = () => $"{Trans.UserProfile.monthly_medals} ({medals.Length})";
        list.Show(medals.Length);
        note.Say(medals.Length > 0 ? null : () => Trans.UserProfile.no_medals);
    }

    /// <summary>
    /// The index refers to the sorted array. Positions count from the centre, so 44 - 310 = -266
    /// puts the mark near the left edge.
    /// </summary>
    DisplayObject CreateRow(int index)
    {
        var medal = medals[index];
        return Surfaces.Bed(ListWidth, Measures.RowHeight).With(
            RankingMark.OfMonth(medal.medal).At(44 - ListWidth / 2, 0),
            Texts.Line(
                    () => Trans.Vars(Trans.UserProfile.month_and_year, ("month", Month(medal)), ("year", $"{medal.year}")),
                    Typography.Heading, Palette.Ivory, 280, TextAlign.Left)
                .At(84 - ListWidth / 2, 0),
            Texts.Line(() => Trans.GameTitle(medal.game), Typography.Body, Palette.Mist, 200, TextAlign.Right)
                .At(ListWidth / 2 - Measures.Gap, 0));
    }

    /// <summary>
    /// Capitalises the translated name, as in "march" to "March". Without a translation, the month
    /// is shown as it was received.
    /// </summary>
    static string Month(RankingMedal medal) =>
        Trans.Get($"UserProfile/{medal.month}") is { Length: > 0 } name
            ? char.ToUpperInvariant(name[0]) + name[1..] : medal.month;
}
