using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>The requests of a match to the game server. Without a connection or a joined room they are dropped.</summary>
public interface IMatchServer
{
    /// <summary>Sends the other players an action of the player at this computer.</summary>
    void SendGameAction(ResyncStatus resyncStatus);

    /// <summary>Asks the server to play for a seat without a player. The server chooses the shot itself.</summary>
    void SendRequestSimulateAction(ResyncStatus resyncStatus);

    /// <summary>
    /// Sends the other players something that is only shown, such as a cue that turns. It isn't part of the match's history.
    /// </summary>
    void SendOptionalAction(ActionBase action);

    /// <summary>Asks for the first action of a new match.</summary>
    void RequestInitialAction();

    /// <summary>Asks for the actions after this one; -1 asks for all.</summary>
    void RequestLostActions(int lastBufferActionId);

    /// <summary>Asks for the state of a running match.</summary>
    void RequestMatchStatus();

    void RequestMatchResult(MatchResultRequest result);

    void RequestQuitMatch();

    void RequestProposeDraw();

    void RequestAcceptDraw();

    void RequestRejectDraw();

    /// <summary>Tells the server that this client is still connected.</summary>
    void SendConnectionStatus();

    /// <summary>
    /// Whether the player at this computer still has their seat in the room that they joined. A new connection gets a new seat.
    /// </summary>
    bool IsSeatedAt(SfsRoom table);

    /// <summary>Returns null when the player has left the match or hasn't joined it yet.</summary>
    SfsUser? FindPlayerOnRoom(string username);

    /// <summary>Closes the connection, and keeps the reason for the reconnect.</summary>
    void Disconnect(string reason);
}
