/*
 * Connects game events to the options menu. The view is initialised before the subscriptions, so
 * that events meet it in its starting state. A proposed and an accepted draw have the same effect
 * on its buttons.
 */
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class OptionsGameLayerMediator(OptionsGameLayerView view) : Mediator
{
    public override void OnRegister()
    {
        view.Init();
        Listen(GameFlowEvents.GAME_PLAYER_INACTIVITY, () => view.IsPlayerAway = true);
        Listen(GameFlowEvents.GAME_PLAYER_ACTIVE_AGAIN, () => view.IsPlayerAway = false);
        Listen(GameBaseEvents.TOOGLE_OPTIONS_GAME_LAYER, view.Toogle);
        Listen(GameBaseEvents.PROPOSE_MATCH_DRAW, view.ActivateCancelDrawButton);
        Listen(GameBaseEvents.ACCEPT_MATCH_DRAW, view.ActivateCancelDrawButton);
        Listen(GameBaseEvents.SERVER_REJECT_MATCH_DRAW, view.ActivateDrawButton);
    }
}
