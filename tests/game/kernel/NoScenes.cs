using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Kernel;

/// <summary>A base class for scene controllers in tests, which override only what they need.</summary>
abstract class NoScenes : ISceneController
{
    public virtual ISceneChangeInfo SceneChangeInfo => throw new NotSupportedException();

    public bool IsNeededAtTable => false;

    public Signal Leaving { get; } = new();
    public Signal Left { get; } = new();

    public virtual bool IsCurrentScene(string? sceneName) => false;

    public abstract void Go(string sceneName, bool atOnce = false);

    public void Require(string sceneName, Func<bool> isRequired) { }

    public virtual void ForceChangeScene(string sceneName) => throw new NotSupportedException();
}
