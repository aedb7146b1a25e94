using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Match;

/// <summary>Shows what the player whose turn it is prepares. Other players can't move the cue.</summary>
public sealed class OnOptionalActionCommand(
    ActionResolver actionResolver, TurnManager turnManager, IOptionalActionHandle optionalActionHandle) : Command
{
    public override void Execute()
    {
        var message = (ObjectMessage)Data!;
        if (turnManager.GetTurnPlayer() is { } player && player.IsOnlineUser() && player.Username == message.Sender
            && actionResolver.Resolve(message.Data) is { } action)
        {
            optionalActionHandle.Handle(action);
        }
    }
}
