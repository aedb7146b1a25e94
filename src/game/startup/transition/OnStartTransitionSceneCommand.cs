using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>Gets the bundles of the scene that the player is on the way to, and goes on there.</summary>
public sealed class OnStartTransitionSceneCommand(
    ISceneController sceneController, IAssetsLoaderResolver assetLoaderResolver,
    SceneTransitionService sceneTransitionService, INotificationPanelLauncher notifications) : RawCommand
{
    public override void Run()
    {
        string nextScene = sceneController.SceneChangeInfo.NextScene;
        var bundles = assetLoaderResolver.Resolve(nextScene, isReady =>
        {
            // The player may be on the way elsewhere by now, for one because the connection is lost.
            if (!sceneController.IsCurrentScene(nextScene)) return;
            sceneTransitionService.HideProgressBar();
            if (isReady)
            {
                sceneController.ForceChangeScene(nextScene);
            }
            else
            {
                sceneController.GoToHome();
                notifications.Toast(Trans.Notifications.download_failed);
            }
        });
        ContextView.Get<TransitionSceneStrange>()!.TransitionUpdater.Bundles = bundles;
    }
}
