using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

public sealed class OnHomeStartCommand(
    PlayerStatusManager playerStatus, HomeGreetings greetings, ISceneController sceneController) : Command
{
    public override void Execute()
    {
        // A match is waiting for the player, who only passes through the lobby.
        if (sceneController.IsNeededAtTable) return;
        playerStatus.UpdateIdleStatus();
        greetings.Greet();
    }
}
