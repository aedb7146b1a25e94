using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Gifts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Startup;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;
using Zorvanta.Protocol;
using Zorvanta.Rules;
using Zorvanta.Server;
using Session = Zorvanta.Game.Account.Session;

namespace Zorvanta.Game.Tests.Net;

/// <summary>
/// The real game of one player and the real server, in one process and with one clock. Games of more players can be added on the
/// same server. The server can be killed and started again.
/// </summary>
sealed class OnlineGame : HeadlessStage
{
    readonly string folder;
    readonly bool isFolderMine;
    readonly OnlineGame host;
    readonly List<OnlineGame> games;
    readonly Random dice;
    GameServer? server;
    DateTimeOffset lineIsBack;

    /// <param name="beside">The game whose server and clock this one shares; it must outlive this one.</param>
    /// <param name="folder">
    /// The data folder of the game and the server, for tests that start the game again; by default a temporary one.
    /// </param>
    /// <param name="dice">The server's random numbers; by default the same each time.</param>
    /// <param name="isWhole">Whether to use the real lobby and match, instead of empty scenes with these names.</param>
    /// <param name="web">Answers requests to the web.</param>
    public OnlineGame(OnlineGame? beside = null, bool isServerThere = true, bool isWhole = true, GameSettings? settings = null,
        string? folder = null, Random? dice = null, IHttpGateaway? web = null)
        : base(clock: beside?.Clock)
    {
        isFolderMine = folder == null;
        this.dice = dice ?? new(1);
        this.folder = folder ?? Directory.CreateTempSubdirectory("online").FullName;
        host = beside?.host ?? this;
        games = host == this ? [] : host.games;
        games.Add(this);
        if (isServerThere && host == this) StartServer();
        Ticking += step =>
        {
            if (!host.IsServerStuck && (!host.IsServerSlow || Stage.Frame % 53 == 0)) AdvanceServer();
            foreach (var game in games)
                if (game != this) game.Stage.Advance(step);
        };
        ZorvantaGame.Start(Stage, (settings ?? new()) with { DataFolder = this.folder }, new HostPart(this, isWhole, web));
    }

    public GameServer? Server => host.server;

    /// <summary>Whether the server has stopped answering, while connections stay open.</summary>
    public bool IsServerStuck { get; set; }

    /// <summary>Whether answers take up to a second.</summary>
    public bool IsServerSlow { get; set; }

    /// <summary>
    /// Whether each frame waits for the server's work on other threads. It takes real time, but the game's clock doesn't advance
    /// meanwhile. Turned off where frames are measured.
    /// </summary>
    public bool WaitsForServer { get; init; } = true;

    /// <summary>Whether attempts to connect neither succeed nor fail.</summary>
    public bool IsLineSilent { get; set; }

    /// <summary>Whether new connections are unencrypted.</summary>
    public bool IsUnencrypted { get; set; }

    /// <summary>The connection of this player, which can lag and break. A new one lags like the one before.</summary>
    public PlayersLine? Line { get; private set; }

    /// <summary>Breaks this player's connection. The game can reconnect only after this time.</summary>
    public void Cut(double seconds)
    {
        lineIsBack = Clock.GetUtcNow().AddSeconds(seconds);
        Line?.Dispose();
    }

    /// <summary>The number of attempts to connect while <see cref="IsLineSilent"/>.</summary>
    public int Attempts { get; private set; }

    bool IsCurtainOpen => Stage.Kept.GetInTree<SceneTransitionView>().Single().Object.Alpha == 0;

    public string Scene => Stage.SceneName;

    public T Get<T>() => Stage.RootContext!.Injector.Get<T>();

    public void StartServer() =>
        host.server = new(host.folder, Clock, NullLogger.Instance, dice: host.dice) { Draw = host.dice.Next };

    /// <summary>Breaks the connections without notice. The disk keeps only what it contained at this moment.</summary>
    public void KillServer()
    {
        string[] files = [.. Directory.GetFiles(host.folder, "server.db*").Where(file => !file.EndsWith("-shm"))];
        foreach (string file in files) File.Copy(file, file + ".killed");
        Server!.Dispose();
        host.server = null;
        foreach (string file in files) File.Move(file + ".killed", file, overwrite: true);
    }

    public void LoginAs(string name)
    {
        var accounts = Server!.Accounts;
        Get<Login>().SubmitSessionTokenLogin(name, accounts.IssueToken(accounts.Create(name)!));
        RunUntil(() => Get<Session>().Player?.Username == name, $"log-in of {name}");
        Run(1);
    }

    /// <summary>Logs a new player in and goes to the lobby.</summary>
    public OnlineGame EnterAs(string name)
    {
        RunUntil(() => Get<Session>().Player != null && Scene is "Home" or "Match" && IsCurtainOpen, "start");
        LoginAs(name);
        var start = Stage.Scene;
        Get<ISceneController>().Go(LobbyScenes.Home);
        RunUntil(() => Stage.Scene != start, "way home");
        WaitFor("Home");
        return this;
    }

    /// <summary>Begins a match on the server, against another player or a house player.</summary>
    /// <param name="mode">One of the game kind's modes; by default its standard mode.</param>
    public void BeginMatch(OnlineGame? opponent = null, string? mode = null)
    {
        string zone = Get<GameSettings>().Zone;
        mode ??= zone == GameZone.Carambole ? PoolRules.CaramboleMode : PoolRules.StandardMode;
        OnlineGame[] players = opponent == null ? [this] : [this, opponent];
        if (!Server!.Matches.Begin(zone, VenueConfiguration.Standard[0], mode, [.. players.Select(SessionOf)]))
            throw new InvalidOperationException("Somebody can't pay for the match.");
        RunUntil(() => players.All(player => player.Scene == "Match"), "match");

        Server.Session SessionOf(OnlineGame game) => Server!.FindSession(long.Parse(game.Get<ISession>().Player!.UserId))!;
    }

    /// <summary>Whether bonuses and gifts stay on the screen. Otherwise they are closed at once.</summary>
    public bool LeavesBonus { get; set; }

    /// <summary>Lets the game run until the scene is there and its curtain open.</summary>
    public void WaitFor(string scene)
    {
        RunUntil(() => Scene == scene && IsCurtainOpen, $"open scene \"{scene}\"");
        var panels = Get<IPanelLoader>();
        while (!LeavesBonus && (panels.HasPanel(DailyCoinsView.RESOURCES_NAME) || panels.HasPanel(GiftView.RESOURCES_NAME)))
        {
            panels.Back();
            // Shows the next pop-up now instead of after a pause.
            Get<HomeGreetings>().Greet();
            if (panels.IsBufferEmpty()) Run(0.3);
        }
    }

    public override void Dispose()
    {
        games.Remove(this);
        base.Dispose();
        if (host == this) Server?.Dispose();
        if (isFolderMine) Directory.Delete(folder, recursive: true);
    }

    void AdvanceServer()
    {
        Server?.Advance();
        if (!host.WaitsForServer) return;
        for (var wait = new SpinWait(); Server is { IsWorkingOut: true } busy; busy.Advance()) wait.SpinOnce();
    }

    sealed class HostPart(OnlineGame game, bool isWhole, IHttpGateaway? web) : Subsystem, IConnectionFactory
    {
        public override void LoadLayouts(Engine.Stage stage)
        {
            if (isWhole) return;
            foreach (string name in (string[])["Home", "Match"]) stage.Scenes[name] = () => new DisplayObject(name);
        }

        public override void LoadServices(Context context)
        {
            context.Injector.Share<IConnectionFactory>(this);
            if (web != null) context.Injector.Share(web);
        }

        public Task<IConnection> Open()
        {
            if (game.IsLineSilent)
            {
                game.Attempts++;
                return new TaskCompletionSource<IConnection>().Task;
            }
            if (game.Server is not { } server || game.Clock.GetUtcNow() < game.lineIsBack)
                return Task.FromException<IConnection>(new IOException("There is no server."));
            game.Line = new(server.Connect(), game.Clock) { IsUnencrypted = game.IsUnencrypted, Lag = game.Line?.Lag ?? 0 };
            return Task.FromResult<IConnection>(game.Line);
        }
    }
}
