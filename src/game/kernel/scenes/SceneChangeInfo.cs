namespace Zorvanta.Game.Kernel;

public sealed class SceneChangeInfo : ISceneChangeInfo
{
    public string NextScene { get; private set; } = SceneController.PRELOAD_SCENE_NAME;
    public string LastScene { get; private set; } = SceneController.PRELOAD_SCENE_NAME;

    public void UpdateNextScene(string sceneName) => (LastScene, NextScene) = (NextScene, sceneName);
}
