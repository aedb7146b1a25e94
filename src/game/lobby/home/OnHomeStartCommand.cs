using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;

namespace Zorvanta.Game.Lobby;

public sealed class OnHomeStartCommand(PlayerStatusManager playerStatus, HomeGreetings greetings) : Command
{
    public override void Execute()
    {
        playerStatus.UpdateIdleStatus();
        greetings.Greet();
    }
}
