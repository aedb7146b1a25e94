using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

/// <summary>
/// The developer console: the traces of the game, also those from before it was shown, and some ways to try the game's
/// patience.
/// </summary>
/// <param name="lines">What <see cref="TextList"/> shows.</param>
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

    /// <summary>Shows the box of everything on the sharp layers, or no longer.</summary>
    public void EnableDebugCamera()
    {
        var camera = Stage.Kept.Descend().Single(node => node.Name == "Non Blur Camera").Get<Camera>()!;
        camera.ShowsBoxes = !camera.ShowsBoxes;
    }

    public void FindAtlases() => Stage.Scene?.Add(new AtlasFinderView());

    /// <summary>Only the developers that the settings name see the console.</summary>
    void Decide() => Object.IsActive = Settings.IsDeveloper(Session.Player?.Username);
}
