using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// The layout of a profile: the player on the left, their achievements on the right, and the buttons below these.
/// </summary>
static class UserProfileLayout
{
    const float Width = 980, Height = 740, CardX = -317, X = 151, SideWidth = 622;

    public static DisplayObject Build()
    {
        UserProfileView view = null!;
        var data = new UserProfileDataView();
        var ranking = UserProfileRankingView.Create(SideWidth, 92, () => view.ShowMedals());
        var friends = UserProfileFriendsSummaryView.Create(SideWidth, 70, ids => view.ShowFriends(ids));
        var matches = UserProfileMatchesView.Create(SideWidth);
        var buttons = new UserProfileButtonsView(SideWidth)
        {
            ShowMatches = () => view.ShowHistoryMatches(),
            ShowBlocked = () => view.ShowBlockedPlayers(),
        };
        var sight = new PlayerInSight();
        view = new()
        {
            Sight = sight,
            DataView = data,
            RankingView = ranking.Get<UserProfileRankingView>()!,
            FriendsView = friends.Get<UserProfileFriendsSummaryView>()!,
            MatchesView = matches.Get<UserProfileMatchesView>()!,
            ButtonsView = buttons,
        };
        var heading = Texts.Line(() => Trans.MatchesList.last_matches, Typography.Caption, Palette.Mist, 300, TextAlign.Left);
        return Surfaces.Panel(() => Trans.UserProfile.SEE_PROFILE, Width, Height).With(
            data.CreateCard().At(CardX, -30),
            ranking.At(X, 236),
            data.CreateCue(SideWidth, 84).At(X, 136),
            friends.At(X, 47),
            heading.At(X - SideWidth / 2 + 4, -8),
            matches.At(X, -134),
            new DisplayObject("Buttons").With(buttons).At(X, -312)).With(view).With(sight);
    }
}
