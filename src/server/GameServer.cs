using System.Net;
using System.Security.Cryptography;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Challenges;
using Zorvanta.Server.Collectibles;
using Zorvanta.Server.Connections;
using Zorvanta.Server.Data;
using Zorvanta.Server.Economy;
using Zorvanta.Server.Facebook;
using Zorvanta.Server.Matches;
using Zorvanta.Server.Players;
using Zorvanta.Server.Rooms;
using Zorvanta.Server.Serving;
using Zorvanta.Server.Slots;

namespace Zorvanta.Server;

/// <summary>
/// The game server. It does its work when <see cref="Advance"/> is called, on that thread. So it can run inside the game, in a
/// program of its own, or step by step in a test.
/// </summary>
public sealed class GameServer : IDisposable
{
    /// <summary>After a longer pause between two calls the computer was asleep.</summary>
    static readonly TimeSpan LongestTurn = TimeSpan.FromSeconds(30);

    static readonly TimeSpan QuietTurn = TimeSpan.FromMilliseconds(1);

    readonly TimeProvider time;
    readonly CalmLog log;
    readonly Database database;
    readonly Turns turns;
    readonly List<IFeature> features;
    readonly Requests requests;
    readonly SystemRequests systemRequests;
    readonly SlowWork slowWork;
    readonly Registration registration;
    readonly Gifts.Gifts gifts;
    readonly string? dataFolder;
    readonly FolderLock? folderLock;
    Door? door;
    DiskReserve? reserve;
    Task backup = Task.CompletedTask;
    long lastTurn;
    int busyTurns;

    /// <param name="dataFolder">Created if it is missing. Without a folder, all data are lost at the end.</param>
    /// <param name="keepsNothing">Whether to read the folder without changing it, for a disk that is full or read-only.</param>
    /// <param name="dice">Decides who plays against whom, the rack and who breaks. With a given source, a match can be
    /// repeated.</param>
    /// <exception cref="InvalidDataException">The data are damaged; <see cref="PutAside"/> makes room for new ones.</exception>
    /// <exception cref="FolderInUseException"/>
    public GameServer(string? dataFolder, TimeProvider time, ILogger log, bool keepsNothing = false, Random? dice = null)
    {
        Dice = dice ??= Random.Shared;
        (this.dataFolder, this.time, this.log) = (dataFolder, time, new(log, time));
        requests = new(this.log);
        (turns, slowWork) = (new(time, Answer, Fail), new(time, Fail));
        Crowd = new(time, this.log, turns.Hear, Logout);
        (database, folderLock) = OpenDatabase(keepsNothing);
        Operator = new(this, this.log);
        Operator.On("backup", "copy.db", "writes a whole copy of the data while the server runs", Backup);
        Chores = new(database, time);
        Accounts = new(database, time);
        Names = new(database, Chores);
        Coins = new(database, time, Chores);
        Products = new(database);
        MatchRecords = new(database, time, Chores, this.log);
        var households = new Households(MatchRecords, time);
        Bonuses = new(this, database, households, time);
        Players = new(this, Products, database, this.log);
        Directory = new(this, time);
        Scores = new(database, time);
        House = new(Accounts, Players, Scores, MatchRecords, database, Chores, dice);
        var waitingRoom = new WaitingRoom(time, dice);
        var missedMatches = new MissedMatches(database);
        var matchBook = new MatchBook(
            MatchRecords, Coins, Scores, House, new DailyPoints(Players, Scores, database, time), missedMatches, database);
        var bookings = new Bookings(matchBook, Players, time, this.log);
        Matches = new(new MatchRooms(Rooms, Players), Players, House, waitingRoom, bookings, time, dice);
        var relationships = new Relationships(this, database, time);
        var slots = new SlotsStore(database);
        var tournaments = new SlotsTournaments(this, database, time);
        FreeCoins = new(slots, households, time);
        MiniSlots = new(this, database, slots);
        systemRequests = new(this, new Login(this, this.log));
        registration = new(this, database);
        gifts = new(this, database, time);
        features =
        [
            new Clock(time),
            registration,
            new Credentials(this, database),
            new Rankings(this, database),
            Bonuses,
            new Shop(this, database),
            new Collection(this, database),
            Directory,
            new Presence(this, time),
            relationships,
            new Chat.Chat(this, database, relationships, time),
            new Opinions(this, database, time),
            new MatchLists(MatchRecords),
            new MatchRequests(this, Matches, missedMatches, this.log),
            new MatchSearch(this, waitingRoom),
            new MatchCare(Matches, bookings, missedMatches, time, this.log),
            bookings,
            new MatchPause(Matches, MatchRecords, matchBook, database, this.log),
            new ChallengeMessenger(this, relationships, time),
            MiniSlots,
            FreeCoins,
            tournaments,
            new SlotsVenues(this, database, slots, FreeCoins, tournaments, time),
            gifts,
            // Must be the last: its part of the log-in answer contains what the others have given the player.
            new Profiles(this, database),
        ];
        foreach (var feature in features) feature.Register(requests);
    }

    /// <summary>Runs the operator's commands.</summary>
    public Operator Operator { get; }

    internal Chores Chores { get; }

    public AccountStore Accounts { get; }

    public NameSearch Names { get; }

    public Coins Coins { get; }

    public ProductStore Products { get; }

    public Bonuses Bonuses { get; }

    public PlayerRecords Players { get; }

    public PlayerDirectory Directory { get; }

    public Scores Scores { get; }

    public MatchRecords MatchRecords { get; }

    public MatchHall Matches { get; }

    internal HousePlayers House { get; }

    /// <summary>The source of all random numbers that don't decide about coins.</summary>
    internal Random Dice { get; }

    public MiniSlots MiniSlots { get; }

    internal FreeCoins FreeCoins { get; }

    /// <summary>
    /// Draws the random numbers that decide about coins: from 0 up to, but not including, the given one. They can't be predicted.
    /// </summary>
    public Func<int, int> Draw { get; set; } = RandomNumberGenerator.GetInt32;

    public RoomList Rooms { get; } = new();

    /// <summary>All sessions, including those that aren't logged in.</summary>
    public IReadOnlyList<Session> Sessions => Crowd.Sessions;

    /// <summary>
    /// Whether the last call of <see cref="Advance"/> left something to do, so that the next one shouldn't wait.
    /// </summary>
    public bool IsBehind => turns.IsBehind;

    /// <summary>Whether other threads are working for the server, on a password or a shot.</summary>
    public bool IsWorkingOut => slowWork.IsRunning || Matches.AreBallsRolling;

    /// <summary>Why the disk last refused a change; null if it never has.</summary>
    public string? DiskRefusal => database.Refusal;

    /// <summary>Whether the server accepts no clients from the network. Then the player is also the operator.</summary>
    internal bool IsAtHome => door == null;

    internal Crowd Crowd { get; }

    internal IReadOnlyList<IFeature> Features => features;

    /// <summary>Returns the session of an account, or null if the player isn't connected.</summary>
    public Session? FindSession(long account) => Crowd.Find(account);

    /// <summary>Renames damaged data, and returns the new name. The next server begins without data.</summary>
    public static string PutAside(string dataFolder) => OwnFiles.KeepAside(DataFile(dataFolder), "-wal", "-shm");

    /// <summary>Adds a feature that not every server has.</summary>
    public void Add(IFeature feature)
    {
        features.Add(feature);
        feature.Register(requests);
    }

    /// <summary>Lets players log in with Facebook, and rewards invitations.</summary>
    public void Offer(FacebookGraph facebook)
    {
        var questions = new FacebookQuestions(this, facebook, log);
        Add(new FacebookAccounts(this, registration, questions, database));
        Add(new FacebookInvitations(gifts, questions, database, log));
    }

    /// <summary>Opens a port and returns its number; port 0 takes a free one.</summary>
    public int Listen(IPAddress address, int port)
    {
        string? file = dataFolder == null ? null : Path.Combine(dataFolder, "server.pfx");
        var certificate = ServerCertificate.LoadOrCreate(database, file, log);
        door = new(new(address, port), certificate, time, log);
        if (folderLock != null) reserve = new(dataFolder!, log);
        return door.Port;
    }

    /// <summary>Connects a client within this program, and returns its end of the connection.</summary>
    /// <param name="from">Treats the client as if it came from this address in the network.</param>
    public IConnection Connect(IPAddress? from = null)
    {
        var (here, there) = PipeConnection.CreatePair();
        if (from == null) Crowd.Add(here);
        else Crowd.Add(here, from);
        return there;
    }

    /// <summary>Answers what clients have sent, and does all other work that is due. Must be called all the time.</summary>
    public void Advance()
    {
        long now = time.GetTimestamp();
        if (time.GetElapsedTime(lastTurn, now) > LongestTurn) Crowd.ForgiveSilence();
        lastTurn = now;
        // Players who disconnect are logged out one turn later. If both players of a match disappear together, the server knows
        // of both by then.
        Crowd.Advance();
        while (door?.TryTake(out var arrived) == true) Crowd.Add(arrived.Connection, arrived.Address);
        slowWork.Advance();
        turns.Serve();
        foreach (var feature in Features) Guard(feature.Advance);
        // Chores wait for a moment with little to do, but not forever.
        if (time.GetElapsedTime(now) < QuietTurn || ++busyTurns % 10 == 0) Guard(Chores.Advance);
        Guard(database.Advance);
        log.Advance();
    }

    /// <summary>Continues in memory. Later changes are lost at the end.</summary>
    public void MoveToMemory() => database.MoveToMemory();

    /// <summary>Notifies all users that the server will close for a while.</summary>
    public void AnnounceMaintenance()
    {
        foreach (var session in Sessions.Where(session => session.User != null))
            session.Respond(ExtensionRequestTypes.IS_SERVER_UNDER_MAINTENANCE_RESPONSE);
    }

    /// <summary>Sends a message to all users, who see it in the lobby.</summary>
    public void SendModeratorMessage(string text)
    {
        foreach (var session in Sessions.Where(session => session.User != null))
            session.Send(Message.System(SystemAction.Talk, new() { ["t"] = (byte)TalkKind.Moderator, ["m"] = text }));
    }

    public void Dispose()
    {
        if (reserve != null) Guard(reserve.Dispose);
        foreach (var feature in Features) Guard(feature.Stop);
        door?.Dispose();
        foreach (var session in Sessions) session.Dispose();
        database.Dispose();
        folderLock?.Dispose();
    }

    /// <summary>
    /// Does slow work on another thread, and then calls <paramref name="finish"/> on this one. The session's next requests wait
    /// until then.
    /// </summary>
    /// <param name="pause">How long to wait before the work begins.</param>
    internal void WorkOut<T>(Session session, Func<T> work, Action<T> finish, TimeSpan pause = default) =>
        slowWork.Add(session, pause, work, finish);

    /// <inheritdoc cref="SlowWork.Await"/>
    internal void Await<T>(Session session, Task<T> work, Action<Task<T>> finish) => slowWork.Await(session, work, finish);

    internal void Enter(Session session, SfsUser user, Account? account, string zone) =>
        Crowd.Enter(session, user, account, zone);

    internal void Logout(Session session)
    {
        if (session.User == null) return;
        foreach (var feature in Features) Guard(() => feature.OnLogout(session));
        Rooms.Forget(session);
        Crowd.Exit(session);
    }

    static string DataFile(string folder) => Path.Combine(folder, "server.db");

    (Database, FolderLock?) OpenDatabase(bool keepsNothing)
    {
        if (dataFolder == null) return (new(Database.InMemory, Schema.Steps), null);
        string file = DataFile(dataFolder);
        if (keepsNothing) return (Database.OpenCopy(file, Schema.Steps, log), null);
        OwnFiles.CreateFolder(dataFolder);
        var place = new FolderLock(dataFolder);
        Guard(() => DiskReserve.Release(dataFolder));
        try
        {
            // Wait until no other program uses the files. SQLite would soon give up, or open them only for reading.
            foreach (string part in (string[])[file, file + "-wal", file + "-shm"])
            {
                if (!File.Exists(part)) continue;
                OwnFiles.WhenFree(() => File.OpenHandle(part, FileMode.Open, FileAccess.ReadWrite, FileShare.ReadWrite)).Dispose();
            }
            return (Database.Open(file, Schema.Steps, log), place);
        }
        catch
        {
            place.Dispose();
            throw;
        }
    }

    /// <summary>Starts a backup on another thread.</summary>
    string Backup(string target)
    {
        if (folderLock == null) return "This server stores no data that could be copied";
        if (!backup.IsCompleted) return "The last copy is still being written";
        if (File.Exists(target)) return $"{target} is there already";
        backup = Task.Run(() =>
        {
            try
            {
                Database.Copy(DataFile(dataFolder!), target);
                log.LogInformation("All data are in {File} now", target);
            }
            catch (Exception error) when (error is SqliteException or IOException or UnauthorizedAccessException)
            {
                log.LogError("The copy {File} can't be written: {Reason}", target, error.Message);
            }
        });
        return $"The data are being copied to {target}";
    }

    void Answer(Session session, Message message)
    {
        if (!message.IsExtension) systemRequests.Handle(session, message.SystemAction, message.Parameters);
        else if (session.User != null) requests.Handle(session, message.Parameters);
    }

    /// <summary>Handles a failed request: closes this client's connection, and no other.</summary>
    void Fail(Session session, Exception error)
    {
        bool isRefusal = error is SfsException;
        if (isRefusal) log.LogWarning("A request of {User} was refused: {Reason}", session, error.Message);
        else log.LogError(error, "A request of {User} failed", session);
        // At home, the game itself tells the player that the disk is full.
        if (isRefusal || IsAtHome) session.Close(ClosingReason.Kick);
        else session.Disconnect(DisconnectionTypes.SERVER_ERROR);
    }

    /// <summary>Runs work on which nothing else depends. If it fails, for example on a full disk, the rest continues.</summary>
    /// <returns>Whether the work was done.</returns>
    internal bool Guard(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error)
        {
            log.LogError(error, "A feature failed");
            return false;
        }
    }
}
