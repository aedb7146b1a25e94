using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>
/// Shows what the player whose turn it is prepares; nobody else may move the cue. A message that is no action of the game
/// is an event of its type.
/// </summary>
public sealed class OnOptionalActionCommand(
    ActionResolver actionResolver, TurnManager turnManager, IOptionalActionHandle optionalActionHandle) : Command
{
    public override void Execute()
    {
        var message = (ObjectMessage)Data!;
        if (actionResolver.Resolve(message.Data) is not { } action)
            Dispatcher.Dispatch(ActionEvents.OTHER_ACTION + actionResolver.ExtractActionType(message.Data), message);
        else if (turnManager.GetTurnPlayer() is { } player && player.IsOnlineUser() && player.Username == message.Sender)
            optionalActionHandle.Handle(action);
    }
}
