using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

/// <summary>The match's context with everything that is seen of it.</summary>
public sealed class TableContext(Context root, GameStrange scene) : GameContext(root, scene)
{
    protected override void MapServices()
    {
        base.MapServices();
        Injector.Bind<Seats>().To<Seats>().ToSingleton();
        Injector.Bind<GameGoal>().To<GameGoal>().ToSingleton();
        Injector.Bind<IMatchScore>().To<PoolMatchScore>().ToSingleton();
    }

    protected override void MapMediators()
    {
        Mediators.Bind<UpdaterManagerView, NullMediator>();
        Mediators.Bind<BoardView, BoardMediator>();
        Mediators.Bind<BallView, BallMediator>();
        Mediators.Bind<StickView, StickMediator>();
        Mediators.Bind<UiShotContainerView, UiShotContainerMediator>();
        Mediators.Bind<SpinSelectorView, SpinSelectorMediator>();
        Mediators.Bind<UiSpinContainerView, UiSpinContainerMediator>();
        Mediators.Bind<ShotGuideView, ShotGuideMediator>();
        Mediators.Bind<BallOnHandView, BallOnHandMediator>();
        Mediators.Bind<TargetBallView, TargetBallMediator>();
        Mediators.Bind<TipView, NullMediator>();
        Mediators.Bind<AvatarView, AvatarMediator>();
        Mediators.Bind<BallPreviewView, BallPreviewMediator>();
        Mediators.Bind<BallPreview9BallView, BallPreview9BallMediator>();
        Mediators.Bind<CarambolePoolDisplayView, CarambolePoolDisplayMediator>();
        Mediators.Bind<CaramboleDisplayView, NullMediator>();
        Mediators.Bind<FrenchDisplayView, NullMediator>();
        Mediators.Bind<ScoreFlash, NullMediator>();
        Mediators.Bind<GameMatchInfoView, GameMatchInfoMediator>();
        Mediators.Bind<NotificationView, NotificationMediator>();
        Mediators.Bind<PhysicProfilerView, PhysicProfilerMediator>();

        Mediators.Bind<GamePanelView, GamePanelMediator>();
        Mediators.Bind<OptionsGameButtonView, NullMediator>();
        Mediators.Bind<OptionsGameLayerView, OptionsGameLayerMediator>();
        Mediators.Bind<MatchSummaryView, NullMediator>();
        Mediators.Bind<MatchSummaryRibbonView, NullMediator>();
    }

    protected override void MapCommands()
    {
        base.MapCommands();
        Commands.Bind(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH).To<OpenMatchSummaryCommand>();
    }
}
