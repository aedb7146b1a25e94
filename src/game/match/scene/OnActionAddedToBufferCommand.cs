using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class OnActionAddedToBufferCommand(ConnectionChecker connectionChecker) : Command
{
    public override void Execute() => connectionChecker.ConfirmActionReceived();
}
