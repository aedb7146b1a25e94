using Zorvanta.Engine.Display;

namespace Zorvanta.Engine;

// Scenes: one at a time. Its layout creates it anew each time.
public sealed partial class Stage
{
    string? dueScene;
    Action? dueStart;

    /// <summary>The layouts by scene name.</summary>
    public Dictionary<string, Func<DisplayObject>> Scenes { get; } = [];

    /// <summary>The layouts of panels and other parts by path, such as "Game/Match Summary Panel".</summary>
    public Dictionary<string, Func<DisplayObject>> Templates { get; } = [];

    /// <summary>The root object of the current scene.</summary>
    public DisplayObject? Scene { get; private set; }

    public string SceneName { get; private set; } = "";

    /// <summary>
    /// Whether a scene was created in this frame. Such a frame takes long, so in real time it is better to draw the next one.
    /// </summary>
    public bool IsSceneNew { get; private set; }

    /// <summary>Replaces the scene at the start of the next frame.</summary>
    public void LoadScene(string name)
    {
        if (!Scenes.ContainsKey(name)) throw new ArgumentException($"There is no scene \"{name}\".");
        dueScene = name;
    }

    /// <summary>At the start of the next frame, clears the stage and starts another game on it.</summary>
    public void StartOver(Action begin) => dueStart = begin;

    void BeginDueStart()
    {
        if (dueStart is not { } begin) return;
        (dueStart, dueScene) = (null, null);
        Scene?.Destroy();
        (Scene, SceneName) = (null, "");
        Kept.Children.DestroyAll();
        (RootContext, TimersDue) = (null, null);
        Scenes.Clear();
        Templates.Clear();
        Guard(begin);
    }

    void LoadDueScene()
    {
        IsSceneNew = dueScene != null;
        if (dueScene == null) return;
        SceneName = dueScene;
        dueScene = null;
        Scene?.Destroy();
        Scene = null;
        Guard(() =>
        {
            Scene = Scenes[SceneName]();
            Root.Add(Scene);
            // Objects that outlive the scenes, such as the curtain, are drawn over them.
            Root.Children.Move(Scene, 0);
        });
        hooks.SceneLoaded(SceneName);
    }

    /// <summary>Creates an object from a template; null if there is no template for the path.</summary>
    public DisplayObject? Create(string path) => Templates.TryGetValue(path, out var layout) ? layout() : null;
}
