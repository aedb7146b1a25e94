using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>
/// What a match asks of the game server. Without a connection or a joined room, requests are dropped.
/// </summary>
public interface IMatchServer
{
    /// <summary>Hands the others an action of this device's player.</summary>
    void SendGameAction(ResyncStatus resyncStatus);

    /// <summary>Has the server distribute an action that this device made for a seat.</summary>
    void SendRequestSimulateAction(ResyncStatus resyncStatus);

    /// <summary>Hands the others what they see but don't count, such as a cue that turns.</summary>
    void SendOptionalAction(ActionBase action);

    /// <summary>Asks for the first action of a new match.</summary>
    void RequestInitialAction();

    /// <summary>Asks for the actions after this one; -1 asks for all.</summary>
    void RequestLostActions(int lastBufferActionId);

    /// <summary>Asks for the state of a match that runs already.</summary>
    void RequestMatchStatus();

    void RequestMatchResult(MatchResultRequest result);

    void RequestQuitMatch();

    void RequestProposeDraw();

    void RequestAcceptDraw();

    void RequestRejectDraw();

    /// <summary>A sign of life.</summary>
    void SendConnectionStatus();

    /// <summary>Whether this device's player still sits in the room that he joined; a new connection is a new seat.</summary>
    bool IsSeatedAt(SfsRoom table);

    /// <summary>None when the player has left the match or isn't there yet.</summary>
    SfsUser? FindPlayerOnRoom(string username);

    /// <summary>Drops the connection and keeps the reason for the reconnection.</summary>
    void Disconnect(string reason);
}
