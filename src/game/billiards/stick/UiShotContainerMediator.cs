/*
 * Passes the bar's release to the pool manager and its power to the game as POWER_CHANGE. The bar
 * listens to that same event, so it also follows powers set elsewhere.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Billiards;

public sealed class UiShotContainerMediator(UiShotContainerView view, PoolBoardManager poolManager) : Mediator
{
    public override void OnRegister()
    {
        view.Init();
        Listen(view.Events, UiShotContainerView.POWER_READY_TO_SHOT, poolManager.ComunicateShot);
        Listen<double>(
            view.Events, UiShotContainerView.POWER_CHANGED, power => Dispatcher.Dispatch(GameEvents.POWER_CHANGE, power));
        Listen<double>(GameEvents.POWER_CHANGE, view.UpdatePositionByNewPower);
        Listen(GameEvents.GAME_STATE_SHOT_TURN, view.ResetBar);
    }
}
