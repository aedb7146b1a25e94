using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

public sealed class OnConnectionLostCommand(ISceneController sceneController) : Command
{
    public override void Execute() => sceneController.GoToReconnecting();
}
