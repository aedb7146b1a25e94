using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Kernel;

/// <summary>Leaves for the scene that connects to the server, or for the one that a developer asked for.</summary>
public sealed class CoreOnFinishedInitializeCommand : RawCommand
{
    [Inject] public Stage Stage { get; set; } = null!;
    [Inject] public GameSettings Settings { get; set; } = null!;
    [Inject] public Log Log { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;
    [Inject] public LocalStoreDriver Store { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public ISceneController SceneController { get; set; } = null!;

    public override void Run()
    {
        string first = Settings.FirstScene;
        if (Stage.Scenes.ContainsKey(first))
        {
            Stage.LoadScene(first);
            return;
        }
        if (first.Length > 0)
            Log.Error($"There is no scene \"{first}\" to begin with. The scenes are {string.Join(", ", Stage.Scenes.Keys.Order())}.");
        Stage.LoadScene(Kernel.SceneController.PRELOAD_SCENE_NAME);
        if (Store.WasDamaged)
            Timer.Defer(() => Notifications.Prompt(Trans.Notifications.store_damaged, SceneController.GoToSetAtlas));
        else Timer.Defer(SceneController.GoToSetAtlas);
    }
}
