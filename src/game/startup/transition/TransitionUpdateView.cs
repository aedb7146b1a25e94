using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>Sends the player on to the scene that he is on the way to, as soon as the house's pictures for it are here.</summary>
public sealed class TransitionUpdateView : View, IFixedStepped
{
    /// <summary>In seconds. Then he sees the game's own ones, until the others come.</summary>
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
