using Zorvanta.Engine;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// The scene with which a developer wants to begin. He is logged in first, as most scenes need a player; subsystems add what
/// else theirs need.
/// </summary>
public sealed class FirstScene(GameSettings settings, Stage stage, ISceneController sceneController, Log log)
{
    readonly HashSet<string> open = [];
    readonly Dictionary<string, Func<string?>> ways = [];
    string name = settings.FirstScene;

    /// <summary>It needs nobody, and the game begins with it at once.</summary>
    public bool IsOpen => open.Contains(name);

    public void AddOpen(string scene) => open.Add(scene);

    /// <param name="enter">Prepares the scene and goes there, or tells why that can't be.</param>
    public void Add(string scene, Func<string?> enter) => ways.Add(scene, enter);

    /// <summary>Goes there, once. False when there is no such wish, or none that can be fulfilled.</summary>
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
