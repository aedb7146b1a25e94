using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The context of the match scene: the table, rules and opponents of the game kind, and the course of a turn.</summary>
public class GameContext(Context root, ITableScene scene) : GameContextBase(root)
{
    protected override void MapGame()
    {
        Injector.Bind<ITableScene>().ToValue(scene);
        BindGameKind(Injector.Get<ISFSConfig>().ZoneName());
        Bind<PhysicEngine>();
        Bind<PoolTableConfig>();
        Bind<PoolInitializer>();
        Bind<PocketInitializer>();
        Bind<SurfaceInitializer>();

        Bind<PoolBoardManager>();
        Bind<PoolBoardProvider>();
        Bind<PoolBoardTransformer>();
        Bind<PhysicEngineBridge>();
        Bind<GameLoop>();
        Bind<PhysicReporter>();
        Bind<PhysicCaramboleReporter>();
        Bind<DifficultyCalculator>();
        Bind<AimShow>();
        Bind<IOptionalActionHandle, OptionalActionHandle>();
        Bind<MatchStatusHandle>();
        Injector.Bind<IMatchStatusHandle>().ToValue(Injector.Get<MatchStatusHandle>());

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

    void BindGameKind(string zone)
    {
        switch (zone)
        {
            case GameZone.EightBall:
                Bind<IPoolIdentifier, Ball8Identifier>();
                Bind<PhysicConfig>();
                Bind<PoolBallInitializer, Pool8BallInitializer>();
                Bind<ITurnAnalizer, TurnAnalizer8Ball>();
                Bind<PlayerBallSelector, EightBallPlayerBallSelector>();
                BindPockets();
                break;
            case GameZone.NineBall:
                Bind<IPoolIdentifier, Ball9Identifier>();
                Bind<PhysicConfig>();
                Bind<PoolBallInitializer, Pool9BallInitializer>();
                Bind<ITurnAnalizer, TurnAnalizer9Ball>();
                Bind<PlayerBallSelector, NineBallPlayerBallSelector>();
                BindPockets();
                break;
            case GameZone.Carambole:
                Bind<IPoolIdentifier, CaramboleIdentifier>();
                Bind<PhysicConfig, PhysicConfigCarambole>();
                Bind<PoolBallInitializer, PoolCaramboleInitializer>();
                Bind<ICushionInitializer, CushionCaramboleInitializer>();
                Bind<ITurnAnalizer, TurnAnalizerCarambole>();
                Bind<IAi, CaramboleAI>();
                Bind<HumanAimIA, CaramboleBallHumanAimIA>();
                Bind<CaramboleSimulation>();
                break;
            default:
                throw new InvalidOperationException("[GameContext] Bad Sfs Zone Configuration");
        }
    }

    void BindPockets()
    {
        Bind<ICushionInitializer, CushionPoolInitializer>();
        Bind<IAi, PocketPoolAi>();
        Bind<HumanAimIA, EightBallHumanAimIA>();
        Bind<PocketShots>();
        Bind<TablePath>();
    }

    void Bind<T>() => Injector.Bind<T>().ToSingleton();

    void Bind<TKey, T>() where T : TKey => Injector.Bind<TKey>().To<T>().ToSingleton();
}
