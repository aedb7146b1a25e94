using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>Where players look at each other: profiles, rankings, who is online, and the matches.</summary>
public sealed class ProfilesSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        stage.Templates[UserProfileView.RESOURCES_NAME] = UserProfileLayout.Build;
        stage.Templates[UserProfileMedalsView.RESOURCES_NAME] = UserProfileMedalsView.Build;
        stage.Templates[UserButtonsView.RESOURCES_NAME] = UserButtonsView.Build;
        stage.Templates[HighscoreView.RESOURCES_NAME] = HighscoreView.Build;
        stage.Templates[UsersOnlineView.RESOURCES_NAME] = UsersOnlineView.Build;
        stage.Templates[MatchesListView.RESOURCES_NAME] = MatchesListView.Build;
        stage.Templates[MatchInfoView.RESOURCES_NAME] = MatchInfoView.Build;
    }

    public override void LoadServices(Context context) => context.Injector.Share<PlayerActions>();

    public override void LoadMediators(Context context)
    {
        context.Mediators.Bind<UserProfileView, UserProfileMediator>();
        context.Mediators.Bind<UsersOnlineView, UsersOnlineMediator>();
    }

    public override void LoadCommands(Context context)
    {
        context.Dispatcher.AddListener(CoreEvents.MAX_ADD_FRIENDS_REACHED, () => OfferMoreFriends(context.Injector));
        context.Dispatcher.AddListener(CoreEvents.MAX_BLOCK_PLAYER_REACHED, () =>
            context.Injector.Get<INotificationPanelLauncher>().Toast(Trans.UserProfile.max_blocked_reach_toast));
    }

    public override void Start(Injector services)
    {
        ProfilesExhibits.AddTo(services.Get<Gallery>());
        // The server tells of every change of those whom it has been asked for.
        services.Get<Dispatcher>().AddListener<AbstractMatch>(CoreEvents.MATCH_CREATED_FROM_ROOM, match =>
            services.Get<PlayerInfoManager>().RequestPlayerInfoByUsernames(
                [.. match.Players.Select(player => player.Username)]));
        var (menu, panels) = (services.Get<HomeMenu>(), services.Get<IPanelLoader>());
        menu.Add(HomePlace.Profile, () =>
        {
            if (services.Get<ISession>().Player is { } me) services.Get<PlayerActions>().OpenProfile(me);
        });
        menu.AddPanel(HomePlace.Ranking, HighscoreView.RESOURCES_NAME);
        menu.Add(HomePlace.PlayersOnline, () => OpenPlayers(UsersOnlineView.Online));
        menu.Add(HomePlace.Friends, () => OpenPlayers(UsersOnlineView.Friends));
        menu.Add(HomePlace.History, () => OpenMatches().SetAsHistory());
        menu.Add(HomePlace.LiveMatches, () => OpenMatches().SetAsCurrent());

        void OpenPlayers(int tab) =>
            panels.Go<UsersOnlineView>(new DefaultPanelLoaderModel(UsersOnlineView.RESOURCES_NAME)).Show(tab);

        MatchesListView OpenMatches() => panels.Go<MatchesListView>(new DefaultPanelLoaderModel(MatchesListView.RESOURCES_NAME));
    }

    /// <summary>VIPs have room for more, and become one at home.</summary>
    static void OfferMoreFriends(Injector services)
    {
        var (notifications, menu) = (services.Get<INotificationPanelLauncher>(), services.Get<HomeMenu>());
        if (services.Get<ISceneController>().IsCurrentScene(LobbyScenes.Home) && menu.Has(HomePlace.Vip))
            notifications.Confirm(Trans.UserProfile.max_friends_reached, () => menu.Open(HomePlace.Vip));
        else notifications.Toast(Trans.UserProfile.max_friends_reached_toast);
    }
}
