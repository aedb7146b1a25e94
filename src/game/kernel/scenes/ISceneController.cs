using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>Every change of scene. The scenes' names stand with the subsystems that have them.</summary>
public interface ISceneController
{
    ISceneChangeInfo SceneChangeInfo { get; }

    /// <summary>The scene is about to end; <see cref="SceneChangeInfo"/> tells for which.</summary>
    Signal Leaving { get; }

    /// <summary>The scene ends now, and with it its timers.</summary>
    Signal Left { get; }

    bool IsCurrentScene(string? sceneName);

    /// <summary>Goes to a scene; of several requests the last one wins.</summary>
    /// <param name="atOnce">Without the 200 ms in which the curtain closes.</param>
    void Go(string sceneName, bool atOnce = false);

    /// <summary>Loads a scene by name, whatever stands in its way.</summary>
    void ForceChangeScene(string sceneName);
}
