/*
 * Plugs the lobby and the waiting room into the engine: builders of scenes and templates by name,
 * shared services, handlers for the answers about matches, and the links between services. Start
 * fetches services that LoadServices shares, so the sharing has to come first. Start then fills
 * the home menu and the greetings, subscribes to events of the checkout, the matches and the
 * session, and registers scenes for direct opening and for the gallery.
 */
using Zorvanta.Contract.Lobby;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Lobby;

/// <summary>The scenes between matches: the lobby, the choice of a match and the waiting room.</summary>
public sealed class LobbySubsystem(GameSettings settings) : Subsystem
{
    /// <summary>
    /// Scenes and templates are stored as functions, so a layout is built when its function is
    /// called. Those that depend on the game read the zone at that moment, while the pictures are
    /// added to their atlases at once.
    /// </summary>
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
        stage.Templates[BecomeVipView.RESOURCES_NAME] = BecomeVipView.Build;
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
        context.Injector.Share<WayToPlay>();
        context.Injector.Share<MissedMatchNews>();
        context.Injector.Share<NameSuggestion>();
        context.Injector.Share<RoomsAhead>();
    }

    /// <summary>
    /// A handler written as a lambda names what it needs as parameters, the provider first and the
    /// answer second, and so keeps no reference of its own. The count is unwrapped to its number,
    /// while the other two answers are passed on whole.
    /// </summary>
    public override void LoadCommands(Context context)
    {
        context.Messages.Bind<OnMatchesInfoResponseCommand>(MATCHES_INFO_RESPONSE);
        context.Messages.Bind(MATCHES_LIST_RESPONSE,
            (MatchListProvider matches, MatchListResponse answer) => matches.AddMatches(answer));
        context.Messages.Bind(RUNNING_MATCHES_COUNT_RESPONSE,
            (MatchListProvider matches, RunningMatchesCountResponse answer) => matches.SetRunningMatchesCount(answer.Count));
        context.Messages.Bind(VENUE_PLAYERS_RESPONSE,
            (MatchListProvider matches, VenuePlayersResponse answer) => matches.SetVenuePlayers(answer));
    }

    public override void Start(Injector services)
    {
        var menu = services.Get<HomeMenu>();
        menu.AddPanel(HomePlace.Settings, SettingsView.RESOURCES_NAME);
        menu.AddPanel(HomePlace.MoreGames, MoreGamesLayout.ResourceName);
        // A method group binds its object at once, so the editor is fetched now and not when the
        // player presses the place. The same holds for the other method groups below.
        menu.Add(HomePlace.Avatar, services.Get<AvatarEditor>().Open);
        menu.Add(HomePlace.Account, services.Get<LiveRegisterLauncher>().LaunchConfirmAccount);
        menu.Add(HomePlace.Play, services.Get<WayToPlay>().Begin);
        var greetings = services.Get<HomeGreetings>();
        greetings.Add(Greeting.Wish, services.Get<Login>().FulfilWish);
        greetings.Add(Greeting.MissedMatch, services.Get<MissedMatchNews>().Tell);
        greetings.Add(Greeting.Rating, services.Get<RateManager>().Ask);
        greetings.Add(Greeting.Account, services.Get<NameSuggestion>().Make);
        // The lobby subscribes from its own side: missing coins call CoinHelp, a finished match
        // calls RateManager, and the end of a session calls LimboSession.Forget.
        services.Get<Checkout>().CoinsMissing.Add(services.Get<CoinHelp>().Offer);
        services.Get<MatchManager>().Finished.Add(services.Get<RateManager>().Note);
        services.Get<ISession>().Ended.Add(services.Get<LimboSession>().Forget);
        services.Get<RoomsAhead>().Begin();
        WaysIn.AddTo(services.Get<FirstScene>(), services);
        var gallery = services.Get<Gallery>();
        gallery.AddScene("Home", LobbyScenes.Home);
        // Free places get an empty action, so that the menu is full while the actions added above
        // stay in force. The filter runs during the loop, place by place, over HomePlace.All and
        // not over the menu that is being changed.
        gallery.Add("Home, every place taken", services =>
        {
            var menu = services.Get<HomeMenu>();
            services.Get<IFacebookClient>().Init(new());
            foreach (var place in HomePlace.All.Where(place => !menu.IsTaken(place))) menu.Add(place, () => { });
            foreach (var place in HomePlace.All) menu.SetNews(place, 12);
            Gallery.GoTo(LobbyScenes.Home, services);
        });
        gallery.AddPanel("More games", MoreGamesLayout.ResourceName);
        gallery.Add("Rate the game", all => all.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(RateAppView.RESOURCES_NAME)));
        gallery.Add("Become VIP", all =>
            all.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(BecomeVipView.RESOURCES_NAME)));
        RoadExhibits.AddTo(gallery);
    }
}
