using Zorvanta.Engine;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>Leaves for the scene that connects to the server, or for the one that a developer asked for.</summary>
public sealed class CoreOnFinishedInitializeCommand(
    Stage stage, GameSettings settings, Log log, MyTimer timer, LocalStoreDriver store,
    INotificationPanelLauncher notifications, ISceneController sceneController) : RawCommand
{
    public override void Run()
    {
        string first = settings.FirstScene;
        if (stage.Scenes.ContainsKey(first))
        {
            stage.LoadScene(first);
            return;
        }
        if (first.Length > 0)
        {
            log.Error(
                $"There is no scene \"{first}\" to begin with. The scenes are {string.Join(", ", stage.Scenes.Keys.Order())}.");
        }

        stage.LoadScene(SceneController.PRELOAD_SCENE_NAME);
        if (store.WasDamaged)
            timer.Defer(() => notifications.Prompt(Trans.Notifications.store_damaged, sceneController.GoToSetAtlas));
        else timer.Defer(sceneController.GoToSetAtlas);
        store.WasDamaged = false;
    }
}
