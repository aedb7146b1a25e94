/*
 * Chooses between the scene named in the settings and the normal start, which shows the preload
 * scene and then goes on to the one that connects.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>Opens the scene that connects to the server, or a scene that a developer asked for.</summary>
public sealed class CoreOnFinishedInitializeCommand(
    Stage stage, GameSettings settings, FirstScene firstScene, MyTimer timer, LocalStoreDriver store, Log log,
    INotificationPanelLauncher notifications, ISceneController sceneController) : Command
{
    public override void Execute()
    {
        if (firstScene.IsOpen)
        {
            stage.LoadScene(settings.FirstScene);
            return;
        }

        LastGame.Keep(settings.DataFolder, settings.Zone, log);
        stage.LoadScene(StartScenes.Preload);
        // After damage to the store, the connection waits for the prompt, which receives
        // CallServer as its callback.
        if (store.WasDamaged)
            timer.Defer(() => notifications.Prompt(Trans.Notifications.store_damaged, CallServer));
        else timer.Defer(CallServer);
        // Cleared so that the same damage is not reported again.
        store.WasDamaged = false;

        void CallServer() => sceneController.Go(StartScenes.SetAtlas, atOnce: true);
    }
}
