/*
 * Runs the game's own match services for one player, with sounds, notifications, scenes and
 * session replaced by simple recorders or by the device itself. The constructor starts a root
 * context that holds the shared services; Go then adds a match scene below it or removes it. Get
 * resolves from the open scene and otherwise from the root. Time passes only through NextFrame,
 * which moves the clock and the timer together and turns a logged error into an exception. Server
 * traffic enters through Receive and Line, and subclasses supply the scene of their game.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Tests.Ui;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match;

/// <summary>
/// One player's program without a screen: the root context, the match scene when one is open, and its own clock.
/// </summary>
abstract class MatchDevice : NoScenes, ISession
{
    /// <summary>The event that the player is asked whether they are still there.</summary>
    public const string Asleep = "asleep";

    /// <summary>
    /// The length of a frame in seconds.
    /// </summary>
    const double Frame = 1 / 60d;

    /// <summary>
    /// The services get this clock as their TimeProvider, so time limits depend on the frames that
    /// were run and not on the speed of the test.
    /// </summary>
    readonly ManualClock clock = new();
    readonly MyTimer timer;
    readonly Context root;

    protected MatchDevice(
        string username, string zone, Func<ISFSConfig, ApplicationConfiguration> createConfig, IMatchServer? server, int seed)
    {
        // Another test on this thread may have changed the language.
        Trans.Localizer.Language = LanguageType.ENGLISH;
        Player = new(new() { username = username }, zone);
        // MapBindings hands this timer to the services, so it must exist before the root context
        // starts.
        timer = new MyTimer(new Log(Log));
        root = new RootContext(
            this, new GameSettings { Zone = zone }, createConfig, server ?? new NoMatchServer(), new Random(seed));
        // Get needs the bindings of a started context, so the subscriptions follow. No scene is
        // open yet, so they reach the root's objects, which outlive single matches.
        root.Start();
        Get<MatchManager>().Finished.Add(info => Finish = info);
        Get<PlayerPresence>().Changed.Add(() =>
        {
            // Only the beginning of the doubt is recorded; a change that ends it adds nothing.
            if (Get<PlayerPresence>().IsInDoubt) Events.Add(Asleep);
        });
    }

    public ErrorLog Log { get; } = new();
    public TestNotifications Notifications { get; } = new();

    /// <summary>The sounds and the other events of interest, in order.</summary>
    public List<string> Events { get; } = [];

    public Signal<LoginResult> Began { get; } = new();
    public Signal<LoginResult> LoggedIn { get; } = new();
    public Signal Ended { get; } = new();
    public Signal LoggedOut { get; } = new();
    public Signal PlayerSaved { get; } = new();
    public Signal PlayerChanged { get; } = new();
    public SessionPlayer? Player { get; private set; }
    public Context? MatchScene { get; private set; }
    /// <summary>
    /// Go does not clear this, so the result can still be read after the match scene has been
    /// removed.
    /// </summary>
    public MatchFinishInfo? Finish { get; private set; }
    /// <summary>The turn or step that the match is at; empty when there is none.</summary>
    public string State => MatchScene == null ? "" : $"{Get<StateMachine>()}";

    /// <summary>
    /// The answer can change when a scene opens or closes, so an object obtained before Go may not
    /// be the one that the next match uses.
    /// </summary>
    public T Get<T>() => (MatchScene ?? root).Injector.Get<T>();

    /// <summary>
    /// Neither this nor Logout sends a signal; they only replace the player.
    /// </summary>
    public void SavePlayer(SessionPlayer player) => Player = player;

    public void Logout() => Player = null;

    /// <summary>Begins a match on this device.</summary>
    /// <param name="mode">The position of the game mode in the game's list.</param>
    /// <param name="seats">Who plays; by default a person and the computer.</param>
    public void Launch(int mode = 0, params ReadOnlySpan<IConfigOption> seats)
    {
        // The offline match must be set up first, because the lines below write into what GetMatch
        // returns.
        var configurator = Get<MatchSessionConfigurator>();
        var config = Get<ApplicationConfiguration>();
        configurator.SetUpOfflineMatch();
        configurator.SetMatchConfig(config.GetDefinition());
        configurator.GetMatch()!.TypeModeA = config.GetGameModesA()[mode];
        var players = new ConfigDefinition();
        // Each seat becomes a field with a single option, which leaves nothing to choose. Without
        // seats the game's default players are used.
        foreach (var seat in seats) players.AddField(new PlayerTypeField().AddOption(seat));
        if (seats.Length > 0) configurator.SetOfflinePlayerConfig(players);
        else configurator.SetNoConfigurableOfflinePlayerConfig();
        Get<MatchLauncher>().Launch(configurator.GetMatch()!);
    }

    public void Receive(string cmd, SfsObject data) => Get<ServerMessages>().Receive(cmd, data);

    /// <summary>Delivers the events of the room.</summary>
    public SmartfoxServerConnector Line => Get<SmartfoxServerConnector>();

    public void Advance(double seconds)
    {
        // Runs whole frames, so the time is rounded up: 0.04 seconds take three frames, which is
        // 0.05 seconds. Zero runs none.
        for (double time = 0; time < seconds; time += Frame) NextFrame();
    }

    public virtual void NextFrame()
    {
        // The clock moves before the timer, so whatever the timer triggers already reads the new
        // time.
        clock.Advance(Frame);
        timer.Advance(Frame);
        // Errors stay in the log, so once one is there each further frame throws as well.
        if (Log.Errors.FirstOrDefault() is { } error) throw new InvalidOperationException(error);
    }

    public override bool IsCurrentScene(string? sceneName) => MatchScene != null && sceneName == MatchScenes.Match;

    public override void Go(string sceneName, bool atOnce = false)
    {
        // The old scene goes first even when the next one is a match too, so each match gets a
        // context of its own.
        MatchScene?.Remove();
        MatchScene = null;
        if (sceneName != MatchScenes.Match) return;
        // Assigned before Start, so that code running during the start already finds the scene
        // through Get.
        MatchScene = CreateScene(root);
        MatchScene.Start();
    }

    protected abstract Context CreateScene(Context root);

    sealed class RootContext(
        MatchDevice device, GameSettings settings, Func<ISFSConfig, ApplicationConfiguration> createConfig, IMatchServer server,
        Random random) : Context(null)
    {
        protected override void MapBindings()
        {
            var sfsConfig = new SFSConfig(settings);
            var config = createConfig(sfsConfig);
            Injector.Share(config);
            Injector.Share<ISFSConfig>(sfsConfig);
            Injector.Share(settings);
            Injector.Share<IZoneConfiguration>(new ZoneConfiguration(sfsConfig));
            Injector.Share(new PlatformInfo(settings));
            Injector.Share(server);
            Injector.Share<ISceneController>(device);
            Injector.Share<ISession>(device);
            Injector.Share<IFXManager>(new SoundLog((name, _) => device.Events.Add(name)));
            Injector.Share<INotificationPanelLauncher>(device.Notifications);
            Injector.Share(random);
            Injector.Share<TimeProvider>(device.clock);
            Injector.Share(device.timer);
            Injector.Share(new Log(device.Log));
            Injector.Share<ISfsSerializer>(new SfsSerializer());
            Injector.Share<ISerializer>(new Serializer());
            Injector.Share<ServerMessages>();
            Injector.Share<SmartfoxServerConnector>();
            Injector.Share<KnownServers>();
            Injector.Share<IConnectionFactory, TcpConnectionFactory>();
            Injector.Share<IEncripter, Encripter>();
            Injector.Share<INotificationManager>(new NotificationManager([]));
            Injector.Share<SceneTransitionService>();
            Injector.Share<Notices>();
            Injector.Share<AnalyticsManager>();
            Injector.Share<Notices>();
            MatchServices.Bind(Injector);
            MatchServices.BindCommands(this);
            // The resolver comes from the bindings of MatchServices, so this has to follow them.
            // Each action type of the game needs a constructor without parameters.
            foreach (var type in config.Actions)
                Injector.Get<ActionResolver>().RegisterAction((ActionBase)Activator.CreateInstance(type)!);
        }
    }
}
