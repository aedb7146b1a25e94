using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Headless;
using Zorvanta.Game.Account;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Tests.Match;
using Zorvanta.Game.Tests.Ui;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Billiards;

/// <summary>A whole billiards match without a screen, with its own clock. Whoever sits at it plays by <see cref="Shoot"/>.</summary>
sealed class Table : NoScenes, ISession
{
    const double Frame = 1 / 60d;

    readonly ManualClock clock = new();
    readonly MyTimer timer;
    readonly RootContext root;
    GameContext scene = null!;

    /// <summary>A match on this device.</summary>
    /// <param name="mode">The position of the game mode in the game's list.</param>
    public Table(string zone = GameZone.Carambole, int mode = 0, int seed = 1) : this(zone, seed, new NoMatchServer())
    {
        var configurator = root.Injector.Get<MatchSessionConfigurator>();
        configurator.SetUpOfflineMatch();
        var config = root.Injector.Get<ApplicationConfiguration>();
        configurator.SetMatchConfig(config.GetDefinition());
        configurator.GetMatch()!.TypeModeA = config.GetGameModesA()[mode];
        configurator.SetNoConfigurableOfflinePlayerConfig();
        root.Injector.Get<MatchLauncher>().Launch(configurator.GetMatch()!);
    }

    /// <summary>One of the devices of an online match.</summary>
    public Table(Room room, string player, int seed, bool isRunning = false) : this(room.Zone, seed, room)
    {
        Player = new(new() { username = player }, room.Zone);
        var configurator = root.Injector.Get<MatchSessionConfigurator>();
        configurator.SetUpOnlineMatch(room.Variables);
        var match = (OnlineMatch)configurator.GetMatch()!;
        if (isRunning) root.Injector.Get<MatchLauncher>().LaunchResyncronized(match);
        else root.Injector.Get<MatchLauncher>().Launch(match);
    }

    Table(string zone, int seed, IMatchServer server)
    {
        timer = new MyTimer(new Log(Log));
        root = new RootContext(this, server, zone, new Random(seed));
        root.Start();
    }

    public ErrorLog Log { get; } = new();
    public TableScene Scene { get; } = new();
    public MatchFinishInfo? Finish { get; private set; }

    public PoolBoardManager Board => Get<PoolBoardManager>();
    public string? State => Get<StateMachine>().GetCurrentState();
    public PoolPlayer TurnPlayer => Get<TurnManager>().GetTurnPlayer<PoolPlayer>()!;
    public bool IsMyTurn => State == GameEvents.GAME_STATE_SHOT_TURN && TurnPlayer.IsHuman() && Scene.IsReadyToShoot
        && Get<ActionProvider>().CountPendingActions() == 0;
    public ulong Hash => Get<PhysicEngine>().Hash();

    public SessionPlayer? Player { get; private set; }

    public void SavePlayer(SessionPlayer player) => Player = player;

    public T Get<T>() => scene.Injector.Get<T>();

    public void Advance(double seconds)
    {
        for (double time = 0; time < seconds; time += Frame) NextFrame();
    }

    /// <summary>Lets the match run until a person has to shoot; false when it ends before.</summary>
    public bool AdvanceToMyTurn()
    {
        const int tenMinutes = 36_000;
        for (int frame = 0; frame < tenMinutes; frame++)
        {
            NextFrame();
            if (Finish != null) return false;
            if (IsMyTurn) return true;
        }
        throw new TimeoutException($"The match hangs in {State}.");
    }

    public void Shoot(ShotAction shot) => Get<ActionProvider>().AddAction(shot);

    /// <summary>The computer lends the person its eye.</summary>
    public void ShootLikeTheComputer()
    {
        bool hasShot = false;
        Get<IAi>().GetAction(shot =>
        {
            Shoot(shot);
            hasShot = true;
        });
        while (!hasShot) NextFrame();
    }

    public void Shoot(Vec2 aim, double power, Vec2? spin = null)
    {
        Board.NextAim = aim;
        Board.NextPower = power;
        Board.SetNextSpin(spin ?? new Vec2());
        Board.ComunicateShot();
    }

    public void Receive(string cmd, SfsObject data) =>
        root.Dispatcher.Dispatch(EventGenerator.NameOf(cmd), new ExtensionResponse(cmd, data));

    public void NextFrame()
    {
        clock.Advance(Frame);
        Get<GameLoop>().OnFixedStep();
        timer.Advance(Frame);
        if (Log.Errors.FirstOrDefault() is { } error) throw new InvalidOperationException(error);
    }

    public override void GoToMatch()
    {
        scene = new GameContext(root, Scene);
        scene.Dispatcher.AddListener<MatchFinishInfo>(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH, info => Finish = info);
        scene.Start();
    }

    public override void GoToHome(object? data = null) { }

    sealed class RootContext(Table table, IMatchServer server, string zone, Random random) : Context(null)
    {
        protected override void MapBindings()
        {
            MatchServices.Bind(Injector);
            MatchServices.BindCommands(this);
            var settings = new GameSettings { Zone = zone };
            Give(random);
            Give(server);
            Give<ISceneController>(table);
            Give<ISession>(table);
            Give<IFXManager>(new SoundLog());
            Give<TimeProvider>(table.clock);
            Give(table.timer);
            Give(new Log(table.Log));
            Give<ISFSConfig>(new SFSConfig(settings));
            Give<IPlatformInfo>(new PlatformInfo(settings));
            Give<ApplicationConfiguration>(new ConfigGame(new SFSConfig(settings), new Log(table.Log)));
            Give<ISfsSerializer>(new SfsSerializer());
            Give<ISerializer>(new Serializer());
            foreach (var type in Injector.Get<ApplicationConfiguration>().Actions)
                Injector.Get<ActionResolver>().RegisterAction((ActionBase)Activator.CreateInstance(type)!);

            void Give<T>(T value) where T : notnull => Injector.Bind<T>().ToValue(value).CrossContext();
        }
    }
}
