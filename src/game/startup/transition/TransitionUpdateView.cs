using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>Opens the scene that the player is on the way to as soon as its pictures have been downloaded.</summary>
public sealed class TransitionUpdateView : View, IFixedStepped
{
    /// <summary>
    /// The time limit in seconds. After it, the scene opens with the game's own pictures, which are replaced once the download
    /// ends.
    /// </summary>
    const double LongestWait = 10;

    double cameAt;
    bool hasGone;

    [Inject] public ISceneController SceneController { get; set; } = null!;
    [Inject] public AssetsLoaderResolver Assets { get; set; } = null!;

    [PostConstruct]
    public void Init() => cameAt = Stage.Time;

    void IFixedStepped.OnFixedStep()
    {
        string next = SceneController.SceneChangeInfo.NextScene;
        if (hasGone || Assets.HasToResolveScene(next) && Stage.Time < cameAt + LongestWait) return;
        hasGone = true;
        if (Assets.HasToResolveScene(next)) Assets.GiveUp(next);
        SceneController.ForceChangeScene(next);
    }
}
