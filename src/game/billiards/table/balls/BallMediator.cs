using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

public sealed class BallMediator(BallView view, PoolBoardManager boardManager, ActionProvider actionProvider) : Mediator
{
    public override void OnRegister()
    {
        Listen(CoreEvents.POST_PROCESS_MATCH_STATUS, () =>
        {
            if (actionProvider.LastActionIdOnBuffer() != 0) view.RandomRotation();
        });
        Listen(GameEvents.GAME_STATE_FAULT_TURN, () =>
        {
            if (boardManager.IsBreakShot) view.ResetRotation();
        });
        Listen<PoolBoardProvider>(GameEvents.BOARD_READY, provider => view.SetPoolBall(provider.ProvideBall()));
    }
}
