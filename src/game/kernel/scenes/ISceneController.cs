using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// Every change of scene, be it by a log-in, a button or the way back after a lost line: who is expected at a table gets nowhere
/// else. The scenes' names stand with the subsystems that have them.
/// </summary>
public interface ISceneController
{
    /// <summary>Others wait for the player at a table, or play with him there.</summary>
    bool IsExpected { get; }

    ISceneChangeInfo SceneChangeInfo { get; }

    /// <summary>The scene is about to end; <see cref="SceneChangeInfo"/> tells for which.</summary>
    Signal Leaving { get; }

    /// <summary>The scene ends now, and with it its timers.</summary>
    Signal Left { get; }

    bool IsCurrentScene(string? sceneName);

    /// <summary>Goes to a scene; of several requests the last one wins.</summary>
    /// <param name="atOnce">Without the 200 ms in which the curtain closes.</param>
    void Go(string sceneName, bool atOnce = false);

    /// <summary>The player belongs there: as long as he does, no other request is heard.</summary>
    /// <param name="isAwaited">Whether he still does.</param>
    void Expect(string sceneName, Func<bool> isAwaited);

    /// <summary>Loads a scene by name, whatever stands in its way.</summary>
    void ForceChangeScene(string sceneName);
}
