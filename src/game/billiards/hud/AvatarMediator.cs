/*
 * Connects the match's events to one player's plate: a ready board draws the identity, a shot turn
 * moves the highlight, a time step advances the timer, and a phrase reaches the speech bubble.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;

namespace Zorvanta.Game.Billiards;

public sealed class AvatarMediator(AvatarView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(GameEvents.BOARD_READY, view.RenderPlayer);
        Listen(GameEvents.GAME_STATE_SHOT_TURN, view.ShowTurn);
        Listen(GameEvents.GAME_STATE_STARTING_PHYSICS, view.RenderTimer);
        Listen(GameFlowEvents.GAME_TURN_TIME_STEP, view.RenderTimer);
        Listen<PlayerPhrase>(GameEvents.PLAYER_SAYS, view.Hear);
    }
}
