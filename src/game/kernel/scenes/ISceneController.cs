using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// Changes the scene, whether for a log-in, a button or a reconnection. While a match needs the player, requests for other scenes
/// are ignored. The subsystems define the names of their scenes.
/// </summary>
public interface ISceneController
{
    /// <summary>Whether the player belongs at a table: a match is starting or running and needs them.</summary>
    bool IsNeededAtTable { get; }

    ISceneChangeInfo SceneChangeInfo { get; }

    /// <summary>Sent when the scene is about to end. <see cref="SceneChangeInfo"/> names the next one.</summary>
    Signal Leaving { get; }

    /// <summary>Sent immediately before the scene and its timers end.</summary>
    Signal Left { get; }

    bool IsCurrentScene(string? sceneName);

    /// <summary>Goes to a scene; of several requests the last one wins.</summary>
    /// <param name="atOnce">Whether to skip the 200 ms in which the curtain closes.</param>
    void Go(string sceneName, bool atOnce = false);

    /// <summary>Makes <see cref="Go"/> ignore requests for other scenes as long as the player belongs in this one.</summary>
    /// <param name="isRequired">Whether the player still belongs there.</param>
    void Require(string sceneName, Func<bool> isRequired);

    /// <summary>Loads a scene without the checks of <see cref="Go"/>.</summary>
    void ForceChangeScene(string sceneName);
}
