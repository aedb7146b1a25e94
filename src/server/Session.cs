using System.Diagnostics.CodeAnalysis;
using Zorvanta.Contract;
using Zorvanta.Contract.Connection;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Accounts;
using Zorvanta.Server.Rooms;

namespace Zorvanta.Server;

/// <summary>One connection, and the user who logged in over it.</summary>
public sealed class Session
{
    /// <summary>Longer messages travel compressed, both ways.</summary>
    internal const int CompressAbove = 1024;

    /// <summary>Requests are short; only answers may be as long as the protocol allows.</summary>
    internal const int LongestRequest = 65_536;

    static readonly SfsSerializer Serializer = new();

    readonly IConnection connection;

    internal Session(IConnection connection, long now)
    {
        this.connection = connection;
        connection.LongestMessage = LongestRequest;
        LastHeard = now;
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

    /// <summary>A user is in one room at most.</summary>
    public Room? Room { get; internal set; }

    public bool IsOpen => connection.IsOpen;

    /// <summary>Mixed into the password hash of the protocol; null before the handshake.</summary>
    internal string? Token { get; set; }

    /// <summary>While an answer is being worked out, the next requests wait.</summary>
    internal bool IsBusy { get; set; }

    /// <summary>When he connected or, once logged in, when he last said something.</summary>
    internal long LastHeard { get; set; }

    /// <summary>Answers or tells the user something, as a message class or a key-value object.</summary>
    public void Respond(string command, object? body = null, Room? room = null) => Send(Message.Response(
        command, body as SfsObject ?? Serializer.Serialize(body), room?.Id));

    public void Send(Message message) => connection.Send(Packet.Write(message, CompressAbove));

    /// <summary>Ends the connection and tells the game why, in the game's own words.</summary>
    public void Disconnect(string reason)
    {
        if (User != null)
            Respond(ExtensionRequestTypes.SERVER_DISCONNECT_USER_RESPONSE, new DisconnectionReasonResponse { Reason = reason });
        Close(ClosingReason.Kick);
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

    internal void Enter(SfsUser user, Account? account, string zone) =>
        (User, Account, Zone, Status) = (user, account, zone, PlayerStatusDto.IDLE);

    internal void Exit() => (User, Account, Zone) = (null, null, "");
}
