namespace Zorvanta.Game.Kernel;

public sealed class SceneChangeInfo : ISceneChangeInfo
{
    public string NextScene { get; private set; } = "";
    public string LastScene { get; private set; } = "";

    public void UpdateNextScene(string sceneName) => (LastScene, NextScene) = (NextScene, sceneName);
}
