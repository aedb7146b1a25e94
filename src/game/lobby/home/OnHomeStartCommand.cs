using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

public sealed class OnHomeStartCommand(
    PlayerStatusManager playerStatus, HomeGreetings greetings, ISceneController sceneController) : Command
{
    public override void Execute()
    {
        // Somebody has sat down with him: he only passes through.
        if (sceneController.IsNeededAtTable) return;
        playerStatus.UpdateIdleStatus();
        greetings.Greet();
    }
}
