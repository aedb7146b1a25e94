using Zorvanta.Engine.Display;

namespace Zorvanta.Engine;

// Scenes: one at a time, each built anew by its layout.
public sealed partial class Stage
{
    string? dueScene;
    Action? dueStart;

    /// <summary>The layouts by scene name.</summary>
    public Dictionary<string, Func<DisplayObject>> Scenes { get; } = [];

    /// <summary>The layouts of panels and other parts by resource path, such as "Game/Match Summary Panel".</summary>
    public Dictionary<string, Func<DisplayObject>> Templates { get; } = [];

    /// <summary>The root object of the scene that is shown.</summary>
    public DisplayObject? Scene { get; private set; }

    public string SceneName { get; private set; } = "";

    /// <summary>
    /// The scene came with this frame, which it makes a long one: where somebody watches, it is better drawn with the next.
    /// </summary>
    public bool IsSceneNew { get; private set; }

    /// <summary>Replaces the scene at the start of the next frame.</summary>
    public void LoadScene(string name)
    {
        if (!Scenes.ContainsKey(name)) throw new ArgumentException($"There is no scene \"{name}\".");
        dueScene = name;
    }

    /// <summary>At the start of the next frame, takes everything off the stage and lets another game begin on it.</summary>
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
            // What outlives the scenes, such as the curtain, is drawn over them.
            Root.Children.Move(Scene, 0);
        });
        hooks.SceneLoaded(SceneName);
    }

    /// <summary>A new object from a template; none when no template has the path.</summary>
    public DisplayObject? Create(string path) => Templates.TryGetValue(path, out var layout) ? layout() : null;
}
