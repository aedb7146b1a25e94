using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Startup;

/// <summary>
/// The developer console: the traces of the game, also those from before it was shown, and some ways to try the game's
/// patience.
/// </summary>
public sealed class DebuggerTracerView : View
{
    const int ShownLines = 22, KeptLines = 500;

    readonly List<string> lines = [];

    [Inject] public Log Log { get; set; } = null!;
    [Inject] public Context Context { get; set; } = null!;

    public required Label TextList { get; init; }

    /// <summary>The part that opens and closes.</summary>
    public required DisplayObject Window { get; init; }

    [PostConstruct]
    public void Init()
    {
        Log.Traced += AddText;
        Window.IsActive = Object.IsActive = false;
    }

    public void Toogle()
    {
        Window.IsActive = !Window.IsActive;
        Show();
    }

    public void AddText(string text)
    {
        lines.AddRange(text.Split('\n'));
        if (lines.Count > KeptLines) lines.RemoveRange(0, lines.Count - KeptLines);
        Show();
    }

    public void Clear()
    {
        lines.Clear();
        Show();
    }

    public void ForceDisconnection() => Context.Injector.Get<ISmartfoxServerMediator>().Disconnect(DisconnectionTypes.USER_LOGIN);

    /// <summary>Shows the box of everything on the sharp layers, or no longer.</summary>
    public void EnableDebugCamera()
    {
        var camera = Stage.Kept.Descend().Single(node => node.Name == "Non Blur Camera").Get<Camera>()!;
        camera.ShowsBoxes = !camera.ShowsBoxes;
    }

    public void FindAtlases() => Stage.Scene?.Add(new AtlasFinderView());

    protected override void OnDestroyed()
    {
        Log?.Traced -= AddText;
        base.OnDestroyed();
    }

    void Show()
    {
        if (Window.IsActive) TextList.Text = string.Join('\n', lines.TakeLast(ShownLines));
    }
}
