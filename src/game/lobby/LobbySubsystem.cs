using Zorvanta.Contract;
using Zorvanta.Contract.Lobby;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Lobby;

/// <summary>Where players are between matches.</summary>
public sealed class LobbySubsystem(GameSettings settings) : Subsystem
{
    /// <summary>The stored name of the table that the player had in use.</summary>
    const string LastTable = "last_table";

    public override void LoadLayouts(Stage stage)
    {
        VenuePictures.AddTo(stage.Atlases[VenueAtlas.Name], settings.Zone);
        ModePictures.AddTo(stage.Atlases[ModePictures.Atlas]);
        stage.Scenes[LobbyScenes.Home] = () => HomeLayout.Build(settings.Zone);
        stage.Scenes[LobbyScenes.CustomVenue] = CustomVenueLayout.Build;
        stage.Scenes[LobbyScenes.CustomMatch] = CustomMatchLayout.Build;
        stage.Scenes[LobbyScenes.CustomPlayers] = CustomPlayerLayout.Build;
        stage.Scenes[LobbyScenes.Limbo] = LimboLayout.Build;
        stage.Templates[MoreGamesLayout.ResourceName] = () => MoreGamesLayout.Build(settings.Zone);
        stage.Templates[RateAppView.RESOURCES_NAME] = RateAppView.Build;
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<HomeMenu>();
        context.Injector.Share<HomeGreetings>();
        context.Injector.Share<RateManager>();
        context.Injector.Share<MatchInfoProvider>();
        context.Injector.Share<MatchListProvider>();
        context.Injector.Share<LimboSession>();
        context.Injector.Share<CoinHelp>();
    }

    public override void LoadCommands(Context context)
    {
        context.Messages.Bind<OnMatchesInfoResponseCommand>(MATCHES_INFO_RESPONSE);
        context.Messages.Bind(MATCHES_LIST_RESPONSE,
            (MatchListProvider matches, MatchListResponse answer) => matches.AddMatches(answer));
        context.Messages.Bind(RUNNING_MATCHES_COUNT_RESPONSE,
            (MatchListProvider matches, RunningMatchesCountResponse answer) => matches.SetRunningMatchesCount(answer.Count));
    }

    public override void Start(Injector services)
    {
        var menu = services.Get<HomeMenu>();
        menu.AddPanel(HomePlace.Settings, SettingsView.RESOURCES_NAME);
        menu.AddPanel(HomePlace.MoreGames, MoreGamesLayout.ResourceName);
        var liveRegister = services.Get<LiveRegisterLauncher>();
        menu.Add(HomePlace.Avatar, services.Get<AvatarEditor>().Open);
        menu.Add(HomePlace.Account, liveRegister.LaunchConfirmAccount);
        menu.Add(HomePlace.Play, () => Play(services, liveRegister));
        services.Get<HomeGreetings>().Add(Greeting.Wish, services.Get<Login>().FulfilWish);
        services.Get<HomeGreetings>().Add(Greeting.MissedMatch, () => TellMissedMatches(services));
        services.Get<HomeGreetings>().Add(Greeting.Rating, services.Get<RateManager>().Ask);
        services.Get<HomeGreetings>().Add(Greeting.Account, () => SuggestName(services, liveRegister));
        services.Get<Checkout>().CoinsMissing.Add(services.Get<CoinHelp>().Offer);
        services.Get<MatchManager>().Finished.Add(services.Get<RateManager>().Note);
        PrepareRooms(services);
        AddWaysIn(services);
        var gallery = services.Get<Gallery>();
        gallery.AddScene("Home", LobbyScenes.Home);
        gallery.Add("Home, every place taken", services =>
        {
            var menu = services.Get<HomeMenu>();
            foreach (var place in HomePlace.All.Where(place => !menu.IsTaken(place))) menu.Add(place, () => { });
            foreach (var place in HomePlace.All) menu.SetNews(place, 12);
            Gallery.GoTo(LobbyScenes.Home, services);
        });
        gallery.AddPanel("More games", MoreGamesLayout.ResourceName);
        gallery.Add("Rate the game", all => all.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(RateAppView.RESOURCES_NAME)));
        RoadExhibits.AddTo(gallery);
    }

    /// <summary>The rooms are painted before the player comes in.</summary>
    void PrepareRooms(Injector services)
    {
        var (stage, store) = (services.Get<Stage>(), services.Get<LocalStoreDriver>());
        var sceneController = services.Get<ISceneController>();
        sceneController.Leaving.Add(() =>
        {
            // The log-in takes a moment, in which the room is painted with the table that the player had last.
            if (sceneController.SceneChangeInfo.NextScene == StartScenes.SetAtlas)
                PrepareHome(TableDesigns.Find(store.Get(LastTable)));
            if (sceneController.SceneChangeInfo.NextScene == LobbyScenes.Limbo)
                VenueHallView.Prepare(stage, services.Get<LimboSession>().Venue.Name);
        });
        services.Get<ISession>().LoggedIn.Add(() =>
        {
            var table = services.Get<ActiveDesigns>().Table;
            store.Persist(LastTable, table.Name);
            PrepareHome(table);
        });

        // The start picture shows the first table, so that one is there already.
        void PrepareHome(TableDesign table)
        {
            if (table != TableDesigns.All[0]) RoomPicture.Prepare(stage, table, settings.Zone != GameZone.Carambole);
        }
    }

    static void AddWaysIn(Injector services)
    {
        var config = services.Get<ApplicationConfiguration>();
        var matches = services.Get<OfflineMatchStarter>();
        Add(LobbyScenes.CustomVenue, () => !VenuesContainerView.IsSpared(services.Get<ISession>().Player!),
            "who has never played is spared the choice. Play a match first.");
        Add(LobbyScenes.CustomMatch, config.HasMatchSettingsToConfig, "this game has only one mode.", matches.SetUp);
        Add(LobbyScenes.CustomPlayers, config.IsEnabledCustomPlayers, "in this game two people take turns.", matches.SetUp);

        void Add(string scene, Func<bool> isThere, string whyNot, Action? prepare = null) =>
            services.Get<FirstScene>().Add(scene, () =>
            {
                if (!isThere()) return whyNot;
                prepare?.Invoke();
                services.Get<ISceneController>().Go(scene);
                return null;
            });
    }

    static void Play(Injector services, LiveRegisterLauncher liveRegister)
    {
        // From here on the others want to know whom they play with.
        const int namedLevel = 5;
        var player = services.Get<ISession>().Player;
        if (player?.IamGuest() != false) liveRegister.LaunchLiveRegister(LiveRegisterLauncher.PLAY_REASON);
        else if (player.IamRegisteredGuest() && player.Level >= namedLevel)
            liveRegister.LaunchLiveRegister(LiveRegisterLauncher.FORCE_REGISTERED_GUEST_REASON);
        else services.Get<ISceneController>().Go(LobbyScenes.CustomVenue);
    }

    /// <summary>Whoever was away at the end of his match learns how it went.</summary>
    static bool TellMissedMatches(Injector services)
    {
        if (services.Get<ISession>().Player is not { MissedMatches: { Count: > 0 } missed }) return false;
        services.Get<INotificationPanelLauncher>().Prompt(string.Join("\n\n", missed.Select(match => Trans.Vars(
            match.isInvalid ? Trans.Reconnection.disconnection_invalid_match
            : match.coins == 0 ? Trans.Reconnection.missed_match_lost
            : match.isDraw ? Trans.Reconnection.missed_match_drawn : Trans.Reconnection.missed_match_won,
            ("player", PlayerNames.Shown(match.opponent)), ("coins", MyUtils.NumberToPoints(match.coins))))));
        if (missed.Exists(match => match.isInvalid))
            services.Get<Notices>().Give(Trans.Reconnection.disconnection_invalid_match);
        missed.Clear();
        return true;
    }

    /// <summary>Now and then somebody without a name who has won something hears that he could have one.</summary>
    static bool SuggestName(Injector services, LiveRegisterLauncher liveRegister)
    {
        const int oneIn = 4;
        if (services.Get<Stage>().Services.Random.Next(oneIn) != 0) return false;
        if (services.Get<ISession>().Player is not { Level: > 0 } player || !player.IamRegisteredGuest()) return false;
        liveRegister.LaunchLiveRegister(LiveRegisterLauncher.SUGGEST_REGISTERED_GUEST_REASON);
        return true;
    }
}
