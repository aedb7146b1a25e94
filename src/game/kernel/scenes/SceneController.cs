using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

public sealed class SceneController(
    Stage stage, MyTimer timer, AssetsLoaderResolver assetsLoaders, Log log) : ISceneController
{
    /// <summary>Time for the curtain to close before the scene ends, in milliseconds.</summary>
    const int AsyncLoadSceneTime = 200;

    int pendingLoad;
    (string Scene, Func<bool> IsRequired)? required;

    public ISceneChangeInfo SceneChangeInfo { get; } = new SceneChangeInfo();

    public Signal Leaving { get; } = new();
    public Signal Left { get; } = new();

    public bool IsNeededAtTable => required is { Scene: MatchScenes.Match } table && table.IsRequired();

    public bool IsCurrentScene(string? sceneName) => sceneName == SceneChangeInfo.NextScene;

    public void Go(string sceneName, bool atOnce = false)
    {
        if (!stage.Scenes.ContainsKey(sceneName))
        {
            log.Error($"The game has no scene \"{sceneName}\" yet.");
            return;
        }
        // For example, the player pressed a button at the moment when a match with them started.
        if (required is { } other && other.Scene != sceneName && other.IsRequired()) return;

        SceneChangeInfo.UpdateNextScene(sceneName);
        Leaving.Send();
        timer.ClearTimeout(pendingLoad);
        pendingLoad = timer.Defer(() =>
        {
            // An empty scene has nothing that the curtain would have to hide.
            if (atOnce || stage.Scene?.Children.Count == 0) Load(WayTo(sceneName));
            else LoadLater(() => WayTo(sceneName));
        });
    }

    public void Require(string sceneName, Func<bool> isRequired) => required = (sceneName, isRequired);

    public void ForceChangeScene(string sceneName) => LoadLater(() => sceneName);

    string WayTo(string sceneName) =>
        assetsLoaders.HasToResolveScene(sceneName) ? AssetsLoaderResolver.Transition : sceneName;

    void LoadLater(Func<string> findScene)
    {
        timer.ClearTimeout(pendingLoad);
        pendingLoad = timer.SetTimeout(() => Load(findScene()), AsyncLoadSceneTime);
    }

    void Load(string sceneName)
    {
        Left.Send();
        timer.ClearScene();
        stage.LoadScene(sceneName);
    }
}
