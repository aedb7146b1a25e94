using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Match;
using Zorvanta.Game.Social;

namespace Zorvanta.Game.Billiards;

/// <summary>The match's context with everything that is seen of it.</summary>
public sealed class TableContext(Context root, GameStrange scene) : GameContext(root, scene)
{
    protected override void MapGame()
    {
        base.MapGame();
        Injector.Bind<Seats>().To<Seats>().ToSingleton();
        Injector.Bind<GameGoal>().To<GameGoal>().ToSingleton();
        Injector.Bind<IMatchScore>().To<PoolMatchScore>().ToSingleton();

        Mediators.Bind<BoardView, BoardMediator>();
        Mediators.Bind<BallView, BallMediator>();
        Mediators.Bind<StickView, StickMediator>();
        Mediators.Bind<UiShotContainerView, UiShotContainerMediator>();
        Mediators.Bind<SpinSelectorView, SpinSelectorMediator>();
        Mediators.Bind<UiSpinContainerView, UiSpinContainerMediator>();
        Mediators.Bind<ShotGuideView, ShotGuideMediator>();
        Mediators.Bind<BallOnHandView, BallOnHandMediator>();
        Mediators.Bind<TipView, TipMediator>();
        Mediators.Bind<TargetBallView, TargetBallMediator>();
        Mediators.Bind<AvatarView, AvatarMediator>();
        Mediators.Bind<BallPreviewView, BallPreviewMediator>();
        Mediators.Bind<BallPreview9BallView, BallPreview9BallMediator>();
        Mediators.Bind<CarambolePoolDisplayView, CarambolePoolDisplayMediator>();
        Mediators.Bind<GameMatchInfoView, GameMatchInfoMediator>();
        Mediators.Bind<NotificationView, NotificationMediator>();
        Mediators.Bind<PhysicProfilerView, PhysicProfilerMediator>();

        Commands.Bind(GameFlowEvents.GAME_START_MATCH).To<SnapEnvironmentCommand>();
        Injector.Bind<PhraseAnswerMachine>().ToSingleton();
        var relationships = Injector.Get<RelationshipManager>();
        Listen(Injector.Get<ChatManager>().MatchMessageReceived, Commands.Run<HearPlayerCommand>);
        Listen(relationships.FriendsAdded, Commands.Run<TellFriendshipCommand>);
        Listen(relationships.FriendsRemoved, Commands.Run<TellFriendshipCommand>);
        Commands.Bind(ActionEvents.OTHER_ACTION + MatchRelationshipUpdated.Code).To<HearOfFriendshipCommand>();
        Commands.Bind(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH).To<OpenMatchSummaryCommand>();
    }
}
