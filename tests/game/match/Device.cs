using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Headless;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Tests.Ui;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match;

/// <summary>One player's program without a screen: the root context, the match scene when one is open, and its own clock.</summary>
sealed class Device : NoScenes, ISession
{
    const double Frame = 1 / 60d;

    readonly ManualClock clock = new();
    readonly MyTimer timer;
    readonly RootContext root;

    public Device(string username = "me", IMatchServer? server = null)
    {
        Player = new(new() { username = username }, GameZone.Carambole);
        timer = new MyTimer(new Log(Log));
        root = new RootContext(this, server ?? new NoMatchServer());
        root.Start();
    }

    public ErrorLog Log { get; } = new();
    public TestNotifications Notifications { get; } = new();
    public SessionPlayer? Player { get; private set; }
    public CountingContext? Scene { get; private set; }

    /// <summary>Every event of interest that was dispatched, in order.</summary>
    public List<string> Events { get; } = [];

    public MatchFinishInfo? Finish { get; private set; }
    public double Sum => Get<CountingTable>().Sum;
    public string? State => Get<StateMachine>().GetCurrentState();
    public IGamePlayer TurnPlayer => Get<TurnManager>().GetTurnPlayer()!;

    public void SavePlayer(SessionPlayer player) => Player = player;

    public T Get<T>() => (Scene ?? (Context)root).Injector.Get<T>();

    public void Launch()
    {
        var configurator = Get<MatchSessionConfigurator>();
        configurator.SetUpOfflineMatch();
        configurator.SetMatchConfig(Get<ApplicationConfiguration>().GetDefinition());
        configurator.SetNoConfigurableOfflinePlayerConfig();
        Get<MatchLauncher>().Launch(configurator.GetMatch()!);
    }

    /// <summary>The person at the device adds a number.</summary>
    public void Play(double number) => Get<ActionProvider>().AddAction(new CountAction { number = number });

    public void Receive(string cmd, SfsObject data) => Hear(EventGenerator.NameOf(cmd), new ExtensionResponse(cmd, data));

    public void Hear(string eventName, object data) => root.Dispatcher.Dispatch(eventName, data);

    public void Advance(double seconds)
    {
        for (double time = 0; time < seconds; time += Frame)
        {
            clock.Advance(Frame);
            timer.Advance(Frame);
        }
        Assert.Empty(Log.Errors);
    }

    public override bool IsCurrentScene(string? sceneName) => Scene != null && sceneName == SceneController.MATCH_SCENE_NAME;

    public override void GoToMatch()
    {
        Scene?.Remove();
        Scene = new CountingContext(root);
        Scene.Dispatcher.AddListener<MatchFinishInfo>(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH, info => Finish = info);
        Scene.Dispatcher.AddListener(GameFlowEvents.GAME_PLAYER_INACTIVITY, () => Events.Add(GameFlowEvents.GAME_PLAYER_INACTIVITY));
        Scene.Start();
    }

    public override void GoToHome(object? data = null)
    {
        Scene?.Remove();
        Scene = null;
    }

    sealed class RootContext(Device device, IMatchServer server) : Context(null)
    {
        protected override void MapBindings()
        {
            MatchServices.Bind(Injector);
            MatchServices.BindCommands(this);
            Give(server);
            Give<ISceneController>(device);
            Give<ISession>(device);
            Give<IFXManager>(new SoundLog(device.Events.Add));
            Give<INotificationPanelLauncher>(device.Notifications);
            Give(new Random(1));
            Give<TimeProvider>(device.clock);
            Give(device.timer);
            Give(new Log(device.Log));
            Give<ApplicationConfiguration>(new CountingConfiguration());
            Give<ISfsSerializer>(new SfsSerializer());
            Give<ISerializer>(new Serializer());
            Give<IZoneConfiguration>(new ZoneConfiguration(new SFSConfig(new GameSettings())));
            foreach (var type in Injector.Get<ApplicationConfiguration>().Actions)
                Injector.Get<ActionResolver>().RegisterAction((ActionBase)Activator.CreateInstance(type)!);

            void Give<T>(T value) where T : notnull => Injector.Bind<T>().ToValue(value).CrossContext();
        }
    }
}
