namespace Zorvanta.Game.Kernel;

/// <summary>The scene that is entered, which is the current one once it has loaded, and the one before it.</summary>
public interface ISceneChangeInfo
{
    string NextScene { get; }
    string LastScene { get; }
    void UpdateNextScene(string sceneName);
}
