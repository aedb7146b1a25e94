/*
 * Connects the player and match panels to the rest of the game. Layout builders are registered
 * under resource names, and the menu entries set up in Start open panels by the same names, so
 * both sides must share one constant. Start mainly attaches handlers to relationship, match and
 * menu events, and these look up much of what they need when they run. PlayerActions must
 * therefore be shared before the profile entry is used.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>Panels about players: profiles, rankings, who is online, and matches.</summary>
public sealed class ProfilesSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        // The builder methods themselves are stored, not their results, so no panel is built at
        // this point.
        stage.Templates[UserProfileView.RESOURCES_NAME] = UserProfileLayout.Build;
        stage.Templates[UserProfileMedalsView.RESOURCES_NAME] = UserProfileMedalsView.Build;
        stage.Templates[UserButtonsView.RESOURCES_NAME] = UserButtonsView.Build;
        stage.Templates[HighscoreView.RESOURCES_NAME] = HighscoreView.Build;
        stage.Templates[UsersOnlineView.RESOURCES_NAME] = UsersOnlineView.Build;
        stage.Templates[MatchesListView.RESOURCES_NAME] = MatchesListView.Build;
        stage.Templates[MatchInfoView.RESOURCES_NAME] = MatchInfoView.Build;
    }

    public override void LoadServices(Context context) => context.Injector.Share<PlayerActions>();

    public override void Start(Injector services)
    {
        ProfilesExhibits.AddTo(services.Get<Gallery>());
        var relationships = services.Get<RelationshipManager>();
        relationships.FriendsFull.Add(() => OfferMoreFriends(services));
        relationships.BlockedFull.Add(() =>
            services.Get<INotificationPanelLauncher>().Toast(Trans.UserProfile.max_blocked_reach_toast));
        // After this request, the server also reports changes of these players.
        services.Get<MatchManager>().Joined.Add(match => services.Get<PlayerInfoManager>().RequestPlayerInfoByIds(
            [.. match.Players.Select(player => player.UserId)]));
        var (menu, panels) = (services.Get<HomeMenu>(), services.Get<IPanelLoader>());
        menu.Add(HomePlace.Profile, () =>
        {
            // The player is read at the click, so a login after the start counts. Without a
            // session player, the entry does nothing.
            if (services.Get<ISession>().Player is { } me) services.Get<PlayerActions>().OpenProfile(me);
        });
        menu.AddPanel(HomePlace.Ranking, HighscoreView.RESOURCES_NAME);
        // Online and friends are tabs of one panel, and the tab number alone tells these two
        // entries apart.
        menu.Add(HomePlace.PlayersOnline, () => OpenPlayers(UsersOnlineView.Online));
        menu.Add(HomePlace.Friends, () => OpenPlayers(UsersOnlineView.Friends));
        menu.Add(HomePlace.History, () => OpenMatches().SetAsHistory());
        menu.Add(HomePlace.LiveMatches, () => OpenMatches().SetAsCurrent());

        void OpenPlayers(int tab) =>
            panels.Go<UsersOnlineView>(new DefaultPanelLoaderModel(UsersOnlineView.RESOURCES_NAME)).Show(tab);

        // Returns the view so that the menu entry can choose between past and running matches once
        // the panel is open.
        MatchesListView OpenMatches() => panels.Go<MatchesListView>(new DefaultPanelLoaderModel(MatchesListView.RESOURCES_NAME));
    }

    /// <summary>Says that VIPs can have more friends. In the lobby, it also offers to become one.</summary>
    static void OfferMoreFriends(Injector services)
    {
        var (notifications, menu) = (services.Get<INotificationPanelLauncher>(), services.Get<HomeMenu>());
        // Checked whenever the limit is hit, since the player may have changed scenes after Start.
        if (services.Get<ISceneController>().IsCurrentScene(LobbyScenes.Home))
            notifications.Confirm(Trans.UserProfile.max_friends_reached, () => menu.Open(HomePlace.Vip));
        else notifications.Toast(Trans.UserProfile.max_friends_reached_toast);
    }
}
