using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class OnGameRequestConnectionStatusCommand(ConnectionChecker connectionChecker) : Command
{
    public override void Execute() => connectionChecker.ConfirmUserStatus();
}
