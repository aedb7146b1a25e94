using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The context of the match scene: the table, rules and opponents of the game kind, and the course of a turn.</summary>
public class GameContext(Context root, ITableScene scene) : GameContextBase(root)
{
    protected override void MapGame()
    {
        Injector.Bind<ITableScene>().ToValue(scene);

        string zone = Injector.Get<ISFSConfig>().ZoneName();
        BindGameKind(zone);
        Bind<ISeats, PoolSeats>();
        Bind<PoolBoardManager>();
        Injector.Bind<PoolBoard>().ToValue(Injector.Get<PoolBoardManager>());
        Injector.Bind<ITurnAnalizer>().ToValue(PoolRules.GetAnalizer(
            zone, Injector.Get<MatchManager>().Match?.TypeModeA?.Name, Injector.Get<PoolBoardManager>(), Injector.Get<ISeats>()));
        Bind<Referee>();
        Bind<PoolBoardProvider>();
        Bind<PoolBoardTransformer>();
        Bind<PhysicEngineBridge>();
        Bind<GameLoop>();
        Bind<TableSounds>();
        Bind<ComputerPlayer>();
        Bind<AimShow>();
        Bind<TableTalk>();
        Bind<IOptionalActionHandle, OptionalActionHandle>();
        Bind<MatchStatusHandle>();
        Injector.Bind<IMatchStatusHandle>().ToValue(Injector.Get<MatchStatusHandle>());

        Injector.Get<PoolBoardTransformer>().InitializeRatio(scene.TableWidth, Injector.Get<PoolTableConfig>().tableWidth);
        SendStates();

        Commands.Bind(GameFlowEvents.GAME_START_MATCH).To<StartCommand>().To<InitializeCommand>().InSequence().Once();
        Commands.Bind(GameFlowEvents.GAME_REQUEST_INITIAL_STATUS).To<RequestInitialStatusCommand>().Once();
        Commands.Bind(GameEvents.GAME_STATE_RESTART_MATCH).To<RestartCommand>();
        Commands.Bind(GameEvents.GAME_STATE_FAULT_TURN).To<FaultCommand>();
        Commands.Bind(GameEvents.GAME_STATE_SHOT_TURN).To<ShotCommand>();
        Commands.Bind(GameEvents.GAME_STATE_SIMULATE_SHOT).To<SimulateShotCommand>();
        Commands.Bind(GameEvents.SIMULATE_AIM).To<SimulateAimCommand>();
        Commands.Bind(GameEvents.SIMULATE_HAND_BALL).To<SimulateHandBallCommand>();
        Commands.Bind(GameEvents.GAME_STATE_STARTING_PHYSICS).To<PhysicStartCommand>();
        Commands.Bind(GameEvents.GAME_STATE_ANALIZE_PHYSICS_RESULTS).To<PhysicAnalizeCommand>();
        Commands.Bind(GameEvents.STEP_COLLISIONS).To<PhysicCollisionStepCommand>();
    }

    // Until no view listens to the events any more.
    void SendStates()
    {
        var states = Injector.Get<StateMachine>();
        Dispatcher.AddListener(GameEvents.GAME_STATE_SHOT_TURN, states.Entered<ShotCommand>().Send);
        Dispatcher.AddListener(GameEvents.GAME_STATE_FAULT_TURN, states.Entered<FaultCommand>().Send);
        Dispatcher.AddListener(GameEvents.GAME_STATE_STARTING_PHYSICS, states.Entered<PhysicStartCommand>().Send);
    }

    void BindGameKind(string zone)
    {
        var table = PoolRules.LayOutTable(zone, Injector.Get<Random>());
        Injector.Bind<PoolTable>().ToValue(table);
        Injector.Bind<PhysicEngine>().ToValue(table.Engine);
        Injector.Bind<PhysicConfig>().ToValue(table.Config);
        Injector.Bind<PoolTableConfig>().ToValue(table.Dimensions);
        Injector.Bind<IPoolIdentifier>().ToValue(table.Identifier);
        if (table.Identifier.IsCarambole) Bind<HumanAimIA, CaramboleBallHumanAimIA>();
        else Bind<HumanAimIA, EightBallHumanAimIA>();
    }

    void Bind<T>() => Injector.Bind<T>().ToSingleton();

    void Bind<TKey, T>() where T : TKey => Injector.Bind<TKey>().To<T>().ToSingleton();
}
