using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Headless;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;
using Zorvanta.Server;
using Session = Zorvanta.Game.Account.Session;

namespace Zorvanta.Game.Tests.Net;

/// <summary>The real game and the real server in one program, by one clock. The server can be killed and started again.</summary>
sealed class OnlineGame : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("online").FullName;

    /// <param name="isWhole">Goes home and to the table for real, not only to scenes of these names.</param>
    public OnlineGame(bool isServerThere = true, bool isWhole = false, string firstScene = "")
    {
        Host = new HeadlessStage();
        if (isServerThere) StartServer();
        Host.Ticking += _ =>
        {
            if (!IsServerStuck && (!IsServerSlow || Host!.Stage.Frame % 40 == 0)) Server?.Advance();
        };
        ZorvantaGame.Start(
            Host.Stage, new GameSettings { DataFolder = folder, FirstScene = firstScene }, new HostPart(this, isWhole));
    }

    public HeadlessStage Host { get; }

    public GameServer? Server { get; private set; }

    /// <summary>The server doesn't answer any more, but the line stands.</summary>
    public bool IsServerStuck { get; set; }

    /// <summary>Answers take up to two thirds of a second.</summary>
    public bool IsServerSlow { get; set; }

    /// <summary>Calls to the server neither succeed nor fail.</summary>
    public bool IsLineSilent { get; set; }

    /// <summary>New lines to the server are of a kind on which others can listen.</summary>
    public bool IsOverheard { get; set; }

    /// <summary>Calls while the line was silent.</summary>
    public int Attempts { get; private set; }

    public string Scene => Host.Stage.SceneName;

    public T Get<T>() => Host.Stage.RootContext!.Injector.Get<T>();

    public void StartServer() => Server = new(folder, Host.Clock, NullLogger.Instance);

    /// <summary>The line breaks without a word.</summary>
    public void KillServer()
    {
        Server!.Dispose();
        Server = null;
    }

    public void LoginAs(string name)
    {
        var accounts = Server!.Accounts;
        Get<Login>().SubmitSessionTokenLogin(name, accounts.IssueToken(accounts.Create(name)!));
        Host.RunUntil(() => Get<Session>().Player?.Username == name, $"log-in of {name}");
        Host.Run(1);
    }

    /// <summary>The server joins the player to a match against somebody who isn't there.</summary>
    public void SitAtATable()
    {
        string me = Get<Session>().Player!.Username;
        var room = Server!.Rooms.Create("table", capacity: 2);
        room.SetVariables(new()
        {
            [RoomVariables.VENUE] = "Passport",
            [RoomVariables.GAME_MODE_PREFIX + "1"] = "carambole",
            [RoomVariables.PLAYERS_MODE] = "Players2Mode",
            [RoomVariables.MATCH_ID] = "1",
            [RoomVariables.NFC_PLAYER_NAMES_PREFIX] = new SfsArray(),
            [RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX + "0"] = new SfsObject { ["username"] = me },
            [RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX + "1"] = new SfsObject { ["username"] = "Ben" },
            [RoomVariables.INITIAL_STATUS_SENT + me] = false,
            [RoomVariables.ACTION_BUFFER_SIZE] = 0,
        });
        Server.Rooms.Join(Server.Sessions.Single(), room);
        WaitFor("Match");
    }

    public void WaitFor(string scene) => Host.RunUntil(() => Scene == scene, $"scene \"{scene}\"");

    public void Dispose()
    {
        Host.Dispose();
        Server?.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    sealed class HostPart(OnlineGame game, bool isWhole) : Subsystem, IServerLine
    {
        public override void LoadLayouts(Stage stage)
        {
            if (isWhole) return;
            foreach (string name in (string[])["Home", "Match"]) stage.Scenes[name] = () => new DisplayObject(name);
        }

        public override void LoadServices(Context context) => context.Injector.Share<IServerLine>(this);

        public Task<IConnection> Open()
        {
            if (game.IsLineSilent)
            {
                game.Attempts++;
                return new TaskCompletionSource<IConnection>().Task;
            }
            return game.Server is { } server
                ? Task.FromResult(game.IsOverheard ? new OverheardLine(server.Connect()) : server.Connect())
                : Task.FromException<IConnection>(new IOException("There is no server."));
        }
    }
}
