using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// The context of the match scene: the table, rules and opponents of the game kind, and the course of a turn.
/// <para>How a shot is played:</para>
/// <list type="number">
/// <item><see cref="ShotCommand"/> begins the turn and shows the cue, the power bar and the guide.</item>
/// <item>The player's input (<see cref="StickWpState"/> with a mouse, <see cref="StickMobileState"/> by touch, or the power bar)
/// sets the aim, the power and the spin in <see cref="PoolBoardManager"/>. <see cref="ShotPreview"/> shows the aim to the other
/// players.</item>
/// <item>When the player lets go, <see cref="PoolBoardManager.Shoot"/> creates a <see cref="ShotAction"/>.</item>
/// <item><see cref="ActionProvider.AddAction"/> numbers it, sends it to the server and passes it to the current turn. The server
/// plays the shot, too, and forwards it only if the rules allow it: see <see cref="PoolBoard.IsAllowed"/>, and
/// RunningMatch.Shoot for the checks that only the server makes. The other clients receive it in
/// <see cref="OnGameActionCommand"/>.</item>
/// <item><see cref="ShotCommand"/> gives the cue ball its speed. The other clients show the cue for a moment first
/// (<see cref="SimulateShotCommand"/>).</item>
/// <item><see cref="PhysicStartCommand"/> starts the physics, and <see cref="PhysicEngineBridge"/> moves the balls until they
/// rest.</item>
/// <item><see cref="PhysicAnalizeCommand"/> asks the <see cref="Referee"/> what comes next: another <see cref="ShotCommand"/>,
/// a fault or the end.</item>
/// </list>
/// </summary>
public class GameContext(Context root, ITableScene scene) : GameContextBase(root)
{
    public override void BeginFirstTurn() => Injector.Get<StateMachine>().GoTo<RequestInitialStatusCommand>();

    protected override void MapGame()
    {
        Injector.Bind<ITableScene>(scene);

        string zone = Injector.Get<IZoneConfiguration>().AppZone;
        BindGameKind(zone);
        Bind<ISeats, PoolSeats>();
        Bind<PoolBoardManager>();
        var (stateMachine, board) = (Injector.Get<StateMachine>(), Injector.Get<PoolBoardManager>());
        Injector.Bind<PoolBoard>(board);
        Injector.Bind<ITurnAnalizer>(PoolRules.GetAnalizer(
            zone, Injector.Get<MatchManager>().Match?.TypeModeA?.Name, board, Injector.Get<ISeats>()));
        Bind<Referee>();
        Bind<PoolBoardTransformer>();
        Bind<PhysicEngineBridge>();
        Bind<GameLoop>();
        Bind<TableSounds>();
        Bind<ComputerPlayer>();
        Bind<AimShow>();
        Bind<ShotPreview>();
        Bind<TableTalk>();
        Bind<IOptionalActionHandle, OptionalActionHandle>();
        Bind<MatchStatusHandle>();
        var status = Injector.Get<MatchStatusHandle>();
        Injector.Bind<IMatchStatusHandle>(status);

        Injector.Get<PoolBoardTransformer>().InitializeRatio(scene.TableWidth, Injector.Get<PoolTableConfig>().tableWidth);
        Listen(Injector.Get<PhysicEngineBridge>().Collided, collisions =>
        {
            // A shot replayed after a reconnect runs in a moment, so all its sounds would play at once.
            if (stateMachine.Is<PhysicStartCommand>() && !status.IsNextShotResyncronized)
                Injector.Get<TableSounds>().Play(collisions, board.IsBreakShot);
        });
    }

    void BindGameKind(string zone)
    {
        var table = PoolRules.LayOutTable(zone, Injector.Get<Random>());
        Injector.Bind<PoolTable>(table);
        Injector.Bind<PhysicEngine>(table.Engine);
        Injector.Bind<PhysicConfig>(table.Config);
        Injector.Bind<PoolTableConfig>(table.Dimensions);
        Injector.Bind<IPoolIdentifier>(table.Identifier);
        if (table.Identifier.IsCarambole) Bind<HumanAimIA, CaramboleBallHumanAimIA>();
        else Bind<HumanAimIA, EightBallHumanAimIA>();
    }

    void Bind<T>() => Injector.Bind<T>();

    void Bind<TKey, T>() where T : TKey => Injector.Bind<TKey, T>();
}
