using System.Collections.Concurrent;
using System.Net;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Connections;
using Zorvanta.Server.Data;
using Zorvanta.Server.Economy;
using Zorvanta.Server.Players;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server;

/// <summary>
/// The game server. It lives in whatever program calls <see cref="Advance"/>, and does all its work there, on that thread:
/// inside the game, alone on a machine, or step by step in a test.
/// </summary>
public sealed class GameServer : IDisposable
{
    const int MostSessions = 5000;

    /// <summary>One busy client delays the others by little more than this.</summary>
    static readonly TimeSpan ShareOfTurn = TimeSpan.FromMilliseconds(2);

    /// <summary>Enough to look for a password.</summary>
    static readonly TimeSpan TimeToLogIn = TimeSpan.FromMinutes(10);

    /// <summary>Games that have nothing to say send a sign of life every three minutes.</summary>
    static readonly TimeSpan LongestSilence = TimeSpan.FromMinutes(4);

    /// <summary>After a longer one the server has slept with its machine: that it heard nobody is not the clients' fault.</summary>
    static readonly TimeSpan LongestTurn = TimeSpan.FromSeconds(30);

    /// <summary>Slow work for many clients at once leaves processors for the others.</summary>
    static readonly TaskFactory Workers =
        new(new ConcurrentExclusiveSchedulerPair(TaskScheduler.Default, maxConcurrencyLevel: 2).ConcurrentScheduler);

    readonly TimeProvider time;
    readonly ILogger log;
    readonly Database database;
    readonly List<Session> sessions = [];
    readonly Dictionary<long, Session> players = [];
    readonly Requests requests = new();
    readonly SystemRequests systemRequests;
    readonly ConcurrentQueue<Action> workedOut = [];
    readonly string? dataFolder;
    Door? door;
    long lastTurn;

    /// <param name="dataFolder">Made when missing; without one the server forgets all when it ends.</param>
    public GameServer(string? dataFolder, TimeProvider time, ILogger log)
    {
        (this.dataFolder, this.time, this.log) = (dataFolder, time, log);
        database = Database.OpenOrRenew(
            dataFolder == null ? Database.InMemory : Path.Combine(CreateFolder(dataFolder), "server.db"), Schema.Steps, log);
        Accounts = new(database, time);
        Coins = new(database, time);
        Products = new(database);
        Players = new(this, database);
        Scores = new(database, time);
        systemRequests = new(this, new Login(this));
        Features =
        [
            new Clock(time),
            new Registration(this, database),
            new Bonuses(this, database, time),
            new Shop(this, database),
            // Tells what the player has once the others have given it to him.
            new Profiles(this, database),
        ];
        foreach (var feature in Features) feature.Register(requests);
    }

    public AccountStore Accounts { get; }

    public Coins Coins { get; }

    public ProductStore Products { get; }

    public PlayerRecords Players { get; }

    public Scores Scores { get; }

    public RoomList Rooms { get; } = new();

    /// <summary>Every connection, those that have not logged in included.</summary>
    public IReadOnlyList<Session> Sessions => sessions;

    internal IReadOnlyList<IFeature> Features { get; }

    /// <summary>The connection of an account's player; none while he is away.</summary>
    public Session? FindSession(long account) => players.GetValueOrDefault(account);

    /// <summary>Opens a port and returns its number; port 0 takes a free one.</summary>
    public int Listen(IPAddress address, int port)
    {
        var certificate = ServerCertificate.LoadOrCreate(dataFolder == null ? null : Path.Combine(dataFolder, "server.pfx"));
        door = new(new(address, port), certificate, log);
        return door.Port;
    }

    /// <summary>A client's end of a new connection within this program.</summary>
    public IConnection Connect()
    {
        var (here, there) = PipeConnection.CreatePair();
        sessions.Add(new(here, time.GetTimestamp()));
        return there;
    }

    /// <summary>Answers all that has arrived.</summary>
    public void Advance()
    {
        long now = time.GetTimestamp();
        if (time.GetElapsedTime(lastTurn, now) > LongestTurn) sessions.ForEach(session => session.LastHeard = now);
        lastTurn = now;
        while (door?.TryTake(out var arrived) == true)
        {
            if (sessions.Count < MostSessions) sessions.Add(new(arrived!, time.GetTimestamp()));
            else arrived!.Dispose();
        }
        while (workedOut.TryDequeue(out var finish)) finish();
        foreach (var session in sessions) Serve(session);
        foreach (var feature in Features) Guard(feature.Advance);
        for (int index = sessions.Count - 1; index >= 0; index--)
        {
            if (!sessions[index].IsOpen)
            {
                Logout(sessions[index]);
                sessions.RemoveAt(index);
            }
        }
    }

    /// <summary>Tells every user that the server is about to close for a while.</summary>
    public void AnnounceMaintenance()
    {
        foreach (var session in sessions.Where(session => session is { User: not null, Room: null }))
            session.Respond(ExtensionRequestTypes.IS_SERVER_UNDER_MAINTENANCE_RESPONSE);
    }

    public void Dispose()
    {
        door?.Dispose();
        foreach (var session in sessions) session.Dispose();
        database.Dispose();
    }

    /// <summary>Does slow work on another thread and finishes here; the session's next requests wait for it.</summary>
    internal void WorkOut<T>(Session session, Func<T> work, Action<T> finish)
    {
        session.IsBusy = true;
        Workers.StartNew(work).ContinueWith(done => workedOut.Enqueue(() =>
        {
            session.IsBusy = false;
            session.LastHeard = time.GetTimestamp();
            if (!session.IsOpen) return;
            try
            {
                finish(done.GetAwaiter().GetResult());
            }
            catch (Exception error)
            {
                Fail(session, error);
            }
        }));
    }

    internal void Enter(Session session, SfsUser user, Account? account, string zone)
    {
        session.Enter(user, account, zone);
        if (account != null) players[account.Id] = session;
    }

    internal void Logout(Session session)
    {
        if (session.User == null) return;
        foreach (var feature in Features) Guard(() => feature.OnLogout(session));
        Rooms.Forget(session);
        if (session.Account is { } account) players.Remove(account.Id);
        session.Exit();
    }

    /// <summary>Only its owner may read what is in it.</summary>
    static string CreateFolder(string folder)
    {
        if (OperatingSystem.IsWindows()) Directory.CreateDirectory(folder);
        else Directory.CreateDirectory(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
        return folder;
    }

    void Serve(Session session)
    {
        try
        {
            long started = time.GetTimestamp();
            while (!session.IsBusy && time.GetElapsedTime(started) < ShareOfTurn && session.TryReceive(out var message))
            {
                if (!message.IsExtension) systemRequests.Handle(session, message.SystemAction, message.Parameters);
                else if (session.User != null) requests.Handle(session, message.Parameters);
                if (session.User != null) session.LastHeard = started;
            }
        }
        catch (Exception error)
        {
            Fail(session, error);
        }
        if (time.GetElapsedTime(session.LastHeard) > (session.User == null ? TimeToLogIn : LongestSilence))
            session.Close(ClosingReason.Idle);
    }

    /// <summary>Whatever goes wrong with one client ends his connection and nobody else's.</summary>
    void Fail(Session session, Exception error)
    {
        if (error is SfsException)
            log.LogWarning("User {User} sent what cannot be accepted: {Reason}", session.User?.Name, error.Message);
        else log.LogError(error, "A request of user {User} failed", session.User?.Name);
        session.Close(ClosingReason.Kick);
    }

    /// <summary>A feature that fails stops no other.</summary>
    void Guard(Action work)
    {
        try
        {
            work();
        }
        catch (Exception error)
        {
            log.LogError(error, "A feature failed");
        }
    }
}
