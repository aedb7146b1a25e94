namespace Zorvanta.Game.Kernel;

/// <summary>The way from scene to scene.</summary>
public interface ISceneController
{
    void GoToMatch();

    /// <param name="data">What the home scene is to know, such as why it opens.</param>
    void GoToHome(object? data = null);
}
