/*
 * Shows a waiting note until BindMatches replaces it with rows, or with a text if there are no
 * matches.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The last matches of a player.</summary>
public sealed class UserProfileMatchesView : Component
{
    readonly float width;
    readonly ListNote note = new();

    UserProfileMatchesView(float width) => this.width = width;

    public static DisplayObject Create(float width)
    {
        var view = new UserProfileMatchesView(width);
        view.note.Wait();
        return new DisplayObject("Matches").With(view).With(view.note.Create(width - 40));
    }

    public void BindMatches(Player player, IReadOnlyList<MatchInfo> matches, DateTime now)
    {
        note.Say(matches.Count > 0 ? null : () => Trans.MatchesList.no_matches);
        // Centres a block of LastMatches rows on 0. With three, they would be at step, 0 and
        // -step; fewer matches fill it from the top, leaving the rest empty.
        const float step = Measures.RowHeight + Measures.Near, top = (UserProfileView.LastMatches - 1) / 2f * step;
        for (int i = 0; i < matches.Count; i++)
            Object.Add(MatchRowView.Create(width, matches[i], now, player).At(0, top - i * step));
    }
}
