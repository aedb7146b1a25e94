using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>
/// The developer console. It shows the game's traces, including those from before it was opened, and some tools for testing.
/// </summary>
/// <param name="lines">The lines that <see cref="TextList"/> shows.</param>
public sealed class DebuggerTracerView(List<string> lines) : View
{
    const int MostLines = 2000;

    [Inject] public Log Log { get; set; } = null!;
    [Inject] public GameSettings Settings { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public IAssetsBundleManager Assets { get; set; } = null!;

    public required ListView TextList { get; init; }

    /// <summary>The part that opens and closes.</summary>
    public required DisplayObject Window { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Log.Traced, AddText);
        Listen(Session.PlayerSaved, Decide);
        Window.IsActive = Object.IsActive = false;
    }

    public void Toogle() => Window.IsActive = !Window.IsActive;

    void AddText(string text)
    {
        string[] added = text.Split('\n');
        lines.AddRange(added);
        if (lines.Count <= MostLines)
        {
            TextList.Add(added.Length);
            return;
        }
        lines.RemoveRange(0, lines.Count - MostLines / 2);
        TextList.Show(lines.Count);
        TextList.GoToEnd();
    }

    public void Clear()
    {
        lines.Clear();
        TextList.Show(0);
    }

    public void ClearAssets() => Assets.Clear();

    public void ForceDisconnection() => Server.Disconnect(DisconnectionTypes.USER_LOGIN);

    /// <summary>Switches the outlines of all objects on or off, for the layers that are never blurred.</summary>
    public void EnableDebugCamera()
    {
        var camera = Stage.Kept.Descend().Single(node => node.Name == "Non Blur Camera").Get<Camera>()!;
        camera.ShowsBoxes = !camera.ShowsBoxes;
    }

    public void FindAtlases() => Stage.Scene?.Add(new AtlasFinderView());

    /// <summary>Shows the console only to developers, who are named in the settings.</summary>
    void Decide() => Object.IsActive = Settings.IsDeveloper(Session.Player?.Username);
}
