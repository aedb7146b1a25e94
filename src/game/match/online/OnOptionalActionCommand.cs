using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>
/// Shows what the player whose turn it is prepares; nobody else may move the cue. A message that is no action of the game
/// goes to the command of its type.
/// </summary>
public sealed class OnOptionalActionCommand(
    ActionResolver actionResolver, TurnManager turnManager, IOptionalActionHandle optionalActionHandle) : Command
{
    public override void Execute()
    {
        var message = (ObjectMessage)Data!;
        if (actionResolver.Resolve(message.Data) is not { } action)
            Dispatcher.Dispatch(EventGenerator.NameOf(actionResolver.ExtractActionType(message.Data)), message.Data);
        else if (turnManager.GetTurnPlayer() is { } player && player.IsOnlineUser() && player.Username == message.Sender)
            optionalActionHandle.Handle(action);
    }
}
