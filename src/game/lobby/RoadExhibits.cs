/*
 * Registers gallery entries for choosing a venue, waiting, and setting up a match. Each entry
 * makes sure that the session has a player, runs an optional preparation, opens the scene and, if
 * asked, changes it once it is ready. The custom match and custom players scenes read the current
 * match when they start, which is why their entries set one up beforehand.
 */
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>The scenes between the lobby and a match, for the gallery.</summary>
static class RoadExhibits
{
    /// <summary>Milliseconds until a scene is ready.</summary>
    const int SceneStart = 600;

    public static void AddTo(Gallery gallery)
    {
        Add("Venues", LobbyScenes.CustomVenue);
        Add("Venues, closed", LobbyScenes.CustomVenue, then: services =>
        {
            // First and Last throw if the tree holds no such view, so this has to run after the
            // scene is built.
            var view = services.Get<Stage>().Scene!.GetInTree<VenuesContainerView>().First();
            view.GoTo(view.Object.GetInTree<VenueSelectorView>().Last());
        });
        Add("Waiting room", LobbyScenes.Limbo);
        Add("Waiting room, opponent", LobbyScenes.Limbo, then: services =>
            services.Get<Stage>().Scene!.GetInTree<LimboView>().Single().OnMatchCreated(FindMatch(services)));
        Add("Custom match", LobbyScenes.CustomMatch,
            services => services.Get<MatchSessionConfigurator>().SetUpPreOnlineMatch());
        Add("Custom match, offline", LobbyScenes.CustomMatch, services => services.Get<OfflineMatchStarter>().SetUp());
        Add("Custom players", LobbyScenes.CustomPlayers, services => services.Get<OfflineMatchStarter>().SetUp());

        // The order matters: the player has to exist and "before" has to be done when the scene's
        // views start, while "then" looks for those views and so waits 600 ms after the change of
        // scene.
        void Add(string name, string scene, Action<Injector>? before = null, Action<Injector>? then = null) =>
            gallery.Add(name, services =>
        {
            LetVisitorIn(services);
            before?.Invoke(services);
            Gallery.GoTo(scene, services);
            if (then != null) services.Get<MyTimer>().SetTimeout(() => then(services), SceneStart, persistent: true);
        });
    }

    /// <summary>Provides a made-up player for scenes that need one.</summary>
    public static void LetVisitorIn(Injector services)
    {
        // A player who is already in the session stays. The visitor is saved just for a session
        // without one.
        if (services.Get<ISession>() is { Player: null } session) session.SavePlayer(CreateVisitor(services));
    }

    static SessionPlayer CreateVisitor(Injector services)
    {
        string zone = services.Get<IZoneConfiguration>().AppZone;
        // The score is worked out backwards from the level, as the lowest one that reaches level
        // 12. It is entered under the same zone that the SessionPlayer is created with.
        return new SessionPlayer(new()
        {
            userId = "0",
            username = "Visitor",
            avatar = HouseAvatar.Create("Visitor").AvatarDto,
            coin = new() { amount = 8000 },
            scores = [new() { zoneAlias = zone, amount = LevelCalculator.CalculateMinimumScoreToReachLevel(12) }],
        }, zone);
    }

    /// <summary>
    /// Needs a player in the session, which LetVisitorIn sees to before the scene opens. The player
    /// is added first and the opponent second, with the game's default modes.
    /// </summary>
    static OnlineMatch FindMatch(Injector services)
    {
        var config = services.Get<ApplicationConfiguration>();
        var match = new OnlineMatch(new PassportVenue())
        {
            TypeModeA = config.GetDefaultGameModeA(),
            PlayersMode = config.GetDefaultPlayersMode(),
        };
        match.Players.Add(config.CreatePlayer(new() { username = services.Get<ISession>().Player!.Username }));
        var opponent = HouseAvatar.Create("Wilhelmina");
        match.Players.Add(config.CreatePlayer(new() { username = "Wilhelmina_van_Dyk", avatar = opponent.AvatarDto }));
        return match;
    }
}
