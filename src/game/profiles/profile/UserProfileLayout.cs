/*
 * Creates the parts of a profile, links them to the view that controls them, and places them on
 * one panel.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The layout of a profile: the player and their achievements, below these their cue and the buttons.</summary>
static class UserProfileLayout
{
    /// <summary>
    /// The inner area reaches from -462 to 462. The column at SideX is 654 wide and ends at 135 +
    /// 327 = 462, while the portrait, 244 wide, starts at -336 - 122 = -458.
    /// </summary>
    const float Width = 980, Height = 632, InnerWidth = 924, PortraitX = -336, SideX = 135;

    public static DisplayObject Build()
    {
        // The parts need callbacks to the view, and the view needs the parts. The callbacks
        // capture this variable, not its present null, so they work once it is assigned below,
        // before a click can happen.
        UserProfileView view = null!;
        var data = new UserProfileDataView();
        var ranking = UserProfileRankingView.Create(UserProfileDataView.Width, 92, () => view.ShowMedals());
        var friends = UserProfileFriendsSummaryView.Create(UserProfileDataView.Width, 72, ids => view.ShowFriends(ids));
        var buttons = new UserProfileButtonsView(InnerWidth)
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
            ButtonsView = buttons,
        };
        return Surfaces.Panel(() => Trans.UserProfile.SEE_PROFILE, Width, Height).With(
            data.CreatePortrait().At(PortraitX, 54),
            data.CreateLines().At(SideX, 148),
            ranking.At(SideX, 10),
            friends.At(SideX, -84),
            data.CreateCue(InnerWidth, 84).At(0, -174),
            new DisplayObject("Buttons").With(buttons).At(0, -258)).With(view).With(sight);
    }
}
