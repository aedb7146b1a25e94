using System.Diagnostics.CodeAnalysis;
using Zorvanta.Contract;
using Zorvanta.Contract.Connection;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Connections;
using Zorvanta.Server.Rooms;
using Zorvanta.Server.Serving;

namespace Zorvanta.Server;

/// <summary>A client's connection, and the user who is logged in through it.</summary>
public sealed class Session
{
    /// <summary>Longer messages travel compressed, both ways.</summary>
    internal const int CompressAbove = 1024;

    /// <summary>Requests are short; only answers may be as long as the protocol allows.</summary>
    internal const int LongestRequest = 65_536;

    /// <summary>The limit before the log-in. Messages of this length aren't compressed.</summary>
    const int LongestBeforeLogin = CompressAbove + 5;

    /// <summary>
    /// How many bytes a user can send to the others in the room, at once and per second. Clients need a hundred per second.
    /// </summary>
    const double MostRelayed = 65_536, RelayedPerSecond = 16_384;

    static readonly SfsSerializer Serializer = new();

    readonly PipeConnection connection;
    readonly TimeProvider time;
    readonly Queue<Action> rest = [];
    double relayed;
    long lastRelay;

    internal Session(PipeConnection connection, Origin origin, TimeProvider time)
    {
        (this.connection, Origin, this.time) = (connection, origin, time);
        LastHeard = Arrived = time.GetTimestamp();
        Limit();
    }

    /// <summary>The user as others see them; null before the log-in.</summary>
    public SfsUser? User { get; private set; }

    /// <summary>Null for guests.</summary>
    public Account? Account { get; private set; }

    public bool IsGuest => Account == null;

    /// <summary>The game kind that the user has chosen, such as "car".</summary>
    public string Zone { get; private set; } = "";

    /// <summary>What the user is doing, one of the values of <see cref="PlayerStatusDto"/>.</summary>
    public string Status { get; set; } = PlayerStatusDto.IDLE;

    /// <summary>The user's device, as the client calls it; empty when it doesn't say.</summary>
    public string Device { get; internal set; } = "";

    /// <summary>A user is in one room at most.</summary>
    public Room? Room
    {
        get;
        internal set
        {
            field = value;
            Arrived = time.GetTimestamp();
        }
    }

    /// <summary>The accounts that this client has data of and may show.</summary>
    internal HashSet<long> Acquaintances { get; } = [];

    public bool IsOpen => connection.IsOpen;

    internal Origin Origin { get; }

    /// <summary>Whether a user has been logged in through this connection.</summary>
    internal bool WasIn { get; private set; }

    /// <summary>Whether the last answer isn't finished yet.</summary>
    internal bool HasRest => IsOpen && rest.Count > 0;

    internal bool HasNews => HasRest || connection.HasNews;

    internal bool IsAbandoned => connection.IsAbandoned;

    /// <inheritdoc cref="PipeConnection.Unread"/>
    internal long Unread => connection.Unread;

    /// <inheritdoc cref="PipeConnection.Untaken"/>
    internal long Untaken => connection.Untaken;

    /// <summary>Whether the session is in the queue for an answer.</summary>
    internal bool IsWaiting { get; set; }

    internal Share Share { get; } = new();

    /// <summary>How often slow work was done for the session on other threads.</summary>
    internal int SlowOrders { get; set; }

    /// <summary>The server's time that the session has used since the client disconnected.</summary>
    internal TimeSpan Farewell { get; set; }

    /// <summary>Mixed into the password hash of the protocol; null before the handshake.</summary>
    internal string? Token { get; set; }

    /// <summary>
    /// Whether an answer is being computed, for the user or for the whole room. The next requests wait until then.
    /// </summary>
    internal bool IsBusy { get => field || Room is { IsBusy: true }; set; }

    /// <summary>When the client connected or, once logged in, last sent something.</summary>
    internal long LastHeard { get; set; }

    /// <summary>When the client connected, logged in, or last joined or left a room.</summary>
    internal long Arrived { get; private set; }

    /// <summary>Sends an answer or a notification, given as a message class or a key-value object.</summary>
    public void Respond(string command, object? body = null, Room? room = null) => Send(Message.Response(
        command, body as SfsObject ?? Serializer.Serialize(body), room?.Id));

    public void Send(Message message) => Send(Pack(message));

    /// <summary>Closes the connection, and tells the client why, by one of <see cref="DisconnectionTypes"/>.</summary>
    public void Disconnect(string reason)
    {
        if (User != null)
            Respond(ExtensionRequestTypes.SERVER_DISCONNECT_USER_RESPONSE, new DisconnectionReasonResponse { Reason = reason });
        Close(ClosingReason.Kick);
    }

    /// <summary>
    /// Adds a step to an answer that takes long or may wait for the disk. Other sessions can be answered before it, but not this
    /// session's next request. When the session is closed, the remaining steps are dropped.
    /// </summary>
    internal void Then(Action step)
    {
        rest.Enqueue(step);
        if (!IsWaiting) connection.Rang?.Invoke();
    }

    /// <summary>Runs the next step of the last answer, if there is one.</summary>
    internal bool TryGoOn()
    {
        if (!HasRest) return false;
        rest.Dequeue()();
        return true;
    }

    internal void Refuse(SystemAction request, ErrorCode code, params string[] details) =>
        Send(Message.System(request, new() { ["ec"] = (short)code, ["ep"] = details }));

    internal void Dispose() => connection.Dispose();

    internal void Close(ClosingReason reason)
    {
        Send(Message.System(SystemAction.Closing, new() { ["dr"] = (byte)reason }));
        connection.Dispose();
    }

    internal bool TryReceive([NotNullWhen(true)] out Message? message) => connection.TryReceive(out message);

    /// <summary>For the log.</summary>
    public override string ToString() => $"{User?.Name ?? "An unknown client"} from {Origin.Address}";

    internal static byte[] Pack(Message message) => Packet.Write(message, CompressAbove);

    internal void Send(byte[] packet) => connection.Send(packet);

    /// <summary>
    /// Counts what the user sends to others. A user who sends more than a slow connection can carry is disconnected; otherwise
    /// the recipients with slow connections would be.
    /// </summary>
    internal void ChargeRelay(int bytes)
    {
        relayed = Math.Max(0, relayed - RelayedPerSecond * time.GetElapsedTime(lastRelay).TotalSeconds) + bytes;
        lastRelay = time.GetTimestamp();
        if (relayed > MostRelayed) throw new SfsException("The user sends more than the others in the room could receive.");
    }

    internal void Enter(SfsUser user, Account? account, string zone)
    {
        (WasIn, Arrived) = (true, time.GetTimestamp());
        (User, Account, Zone, Status) = (user, account, zone, PlayerStatusDto.IDLE);
        Limit();
    }

    /// <summary>Sets the name that the player has chosen.</summary>
    internal void Rename(string name) => (User, Account) = (User!.Called(name), Account! with { Name = name });

    internal void Exit()
    {
        (User, Account, Zone) = (null, null, "");
        Limit();
    }

    void Limit()
    {
        connection.LongestMessage = User == null ? LongestBeforeLogin : LongestRequest;
        connection.TakesCompressed = User != null;
    }
}
