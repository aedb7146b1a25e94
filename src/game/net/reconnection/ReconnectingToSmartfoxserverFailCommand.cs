using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

public sealed class ReconnectingToSmartfoxserverFailCommand(SceneTransitionService sceneTransitionService) : Command
{
    public override void Execute() => sceneTransitionService.OpenAnimation();
}
