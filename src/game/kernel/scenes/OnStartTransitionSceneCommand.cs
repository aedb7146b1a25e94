using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Kernel;

/// <summary>Gets the bundles of the scene that the player is on the way to, and goes on there.</summary>
public sealed class OnStartTransitionSceneCommand : RawCommand
{
    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public IAssetsLoaderResolver AssetLoaderResolver { get; set; } = null!;
    [Inject] public SceneTransitionService SceneTransitionService { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;

    public override void Run()
    {
        string nextScene = SceneController.SceneChangeInfo.NextScene;
        var bundles = AssetLoaderResolver.Resolve(nextScene, isReady =>
        {
            // The player may be on the way elsewhere by now, for one because the connection is lost.
            if (!SceneController.IsCurrentScene(nextScene)) return;
            SceneTransitionService.HideProgressBar();
            if (isReady)
            {
                SceneController.ForceChangeScene(nextScene);
            }
            else
            {
                SceneController.GoToHome();
                Notifications.Toast(Trans.Notifications.download_failed);
            }
        });
        ContextView.Get<TransitionSceneStrange>()!.TransitionUpdater.Bundles = bundles;
    }
}
