using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>The server goes into maintenance: nobody waits for an opponent any more.</summary>
public sealed class ServerUnderMaintenanceResponseCommand(ISceneController sceneController) : Command
{
    public override void Execute()
    {
        if (sceneController.IsCurrentScene(SceneController.LIMBO_SCENE_NAME)) sceneController.GoToHome();
        Dispatcher.Dispatch(CoreEvents.SERVER_UNDER_MAINTENANCE);
    }
}
