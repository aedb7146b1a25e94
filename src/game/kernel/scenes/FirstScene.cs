using Zorvanta.Engine;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// The scene with which a developer wants to start. It opens after the log-in, because most scenes need a player. Subsystems
/// register what else their scenes need.
/// </summary>
public sealed class FirstScene(GameSettings settings, Stage stage, ISceneController sceneController, Log log)
{
    readonly HashSet<string> open = [];
    readonly Dictionary<string, Func<string?>> ways = [];
    string name = settings.FirstScene;

    /// <summary>Whether the scene needs no player, so that the game starts with it before any log-in.</summary>
    public bool IsOpen => open.Contains(name);

    public void AddOpen(string scene) => open.Add(scene);

    /// <param name="enter">Prepares the scene and goes there. Returns null, or the reason why that is impossible.</param>
    public void Add(string scene, Func<string?> enter) => ways.Add(scene, enter);

    /// <summary>
    /// Goes to the scene. Returns false if no scene is set, if it can't be opened, or if this was called before.
    /// </summary>
    public bool Enter()
    {
        string scene = name;
        name = "";
        if (scene.Length == 0) return false;
        string? obstacle = !stage.Scenes.ContainsKey(scene)
            ? $"there is no such scene. The scenes are {string.Join(", ", stage.Scenes.Keys.Order())}."
            : ways.TryGetValue(scene, out var enter) ? enter() : Go(scene);
        if (obstacle != null) log.Error($"The game can't begin with \"{scene}\": {obstacle}");
        return obstacle == null;
    }

    string? Go(string scene)
    {
        sceneController.Go(scene);
        return null;
    }
}
