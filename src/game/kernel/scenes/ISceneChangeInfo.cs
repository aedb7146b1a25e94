namespace Zorvanta.Game.Kernel;

/// <summary>The scene being entered, which is the current one after it has loaded, and the scene before it.</summary>
public interface ISceneChangeInfo
{
    string NextScene { get; }
    string LastScene { get; }
    void UpdateNextScene(string sceneName);
}
