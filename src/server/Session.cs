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

/// <summary>One connection, and the user who logged in over it.</summary>
public sealed class Session
{
    /// <summary>Longer messages travel compressed, both ways.</summary>
    internal const int CompressAbove = 1024;

    /// <summary>Requests are short; only answers may be as long as the protocol allows.</summary>
    internal const int LongestRequest = 65_536;

    /// <summary>What a stranger may say needs no compression.</summary>
    const int LongestBeforeLogin = CompressAbove + 5;

    /// <summary>
    /// Bytes that a user may make the others in his room read, at once and in a second. The game needs a hundred a second.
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

    /// <summary>Who the others see; null before the log-in.</summary>
    public SfsUser? User { get; private set; }

    /// <summary>Null for guests.</summary>
    public Account? Account { get; private set; }

    public bool IsGuest => Account == null;

    /// <summary>The game that the user plays, such as "car".</summary>
    public string Zone { get; private set; } = "";

    /// <summary>What the user is doing, one of the values of <see cref="PlayerStatusDto"/>.</summary>
    public string Status { get; set; } = PlayerStatusDto.IDLE;

    /// <summary>What the user plays on, in the game's word for it; empty when he doesn't say.</summary>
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

    /// <summary>The accounts of whom this game has been told, and whom it may show.</summary>
    internal HashSet<long> Acquaintances { get; } = [];

    public bool IsOpen => connection.IsOpen;

    internal Origin Origin { get; }

    /// <summary>Whether somebody has been logged in over this connection.</summary>
    internal bool WasIn { get; private set; }

    /// <summary>Whether the last answer isn't finished yet.</summary>
    internal bool HasRest => IsOpen && rest.Count > 0;

    internal bool HasNews => HasRest || connection.HasNews;

    internal bool IsAbandoned => connection.IsAbandoned;

    /// <inheritdoc cref="PipeConnection.Unread"/>
    internal long Unread => connection.Unread;

    /// <inheritdoc cref="PipeConnection.Untaken"/>
    internal long Untaken => connection.Untaken;

    /// <summary>Whether he stands in the queue for an answer.</summary>
    internal bool IsWaiting { get; set; }

    internal Share Share { get; } = new();

    /// <summary>How often something was worked out for him beside the turns.</summary>
    internal int SlowOrders { get; set; }

    /// <summary>What he has cost since he went.</summary>
    internal TimeSpan Farewell { get; set; }

    /// <summary>Mixed into the password hash of the protocol; null before the handshake.</summary>
    internal string? Token { get; set; }

    /// <summary>While an answer is being worked out, for the user or for his whole room, the next requests wait.</summary>
    internal bool IsBusy { get => field || Room is { IsBusy: true }; set; }

    /// <summary>When he connected or, once logged in, when he last said something.</summary>
    internal long LastHeard { get; set; }

    /// <summary>When he connected, logged in, or sat down in his room or left it.</summary>
    internal long Arrived { get; private set; }

    /// <summary>Answers or tells the user something, as a message class or a key-value object.</summary>
    public void Respond(string command, object? body = null, Room? room = null) => Send(Message.Response(
        command, body as SfsObject ?? Serializer.Serialize(body), room?.Id));

    public void Send(Message message) => Send(Pack(message));

    /// <summary>Ends the connection and tells the game why, in the game's own words.</summary>
    public void Disconnect(string reason)
    {
        if (User != null)
            Respond(ExtensionRequestTypes.SERVER_DISCONNECT_USER_RESPONSE, new DisconnectionReasonResponse { Reason = reason });
        Close(ClosingReason.Kick);
    }

    /// <summary>
    /// An answer that takes long, or may wait for the disk, goes on with this. Others can have their turn before it, but not his
    /// own next request; when he has gone there is no more of it.
    /// </summary>
    internal void Then(Action step)
    {
        rest.Enqueue(step);
        if (!IsWaiting) connection.Rang?.Invoke();
    }

    /// <summary>Takes the next step of the last answer.</summary>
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
    public override string ToString() => $"{User?.Name ?? "A stranger"} from {Origin.Address}";

    internal static byte[] Pack(Message message) => Packet.Write(message, CompressAbove);

    internal void Send(byte[] packet) => connection.Send(packet);

    /// <summary>Whoever says more than a slow line carries has to go, and not the one who can't keep up with him.</summary>
    internal void ChargeRelay(int bytes)
    {
        relayed = Math.Max(0, relayed - RelayedPerSecond * time.GetElapsedTime(lastRelay).TotalSeconds) + bytes;
        lastRelay = time.GetTimestamp();
        if (relayed > MostRelayed) throw new SfsException("He says more than the others in the room could read.");
    }

    internal void Enter(SfsUser user, Account? account, string zone)
    {
        (WasIn, Arrived) = (true, time.GetTimestamp());
        (User, Account, Zone, Status) = (user, account, zone, PlayerStatusDto.IDLE);
        Limit();
    }

    /// <summary>The player has named himself.</summary>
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
