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

    /// <summary>Asks for the actions after this one; -1 asks for all.</summary>
    void RequestLostActions(int lastBufferActionId);

    /// <summary>Asks for the state of a match that runs already.</summary>
    void RequestMatchStatus();

    /// <summary>Drops the connection and keeps the reason for the reconnection.</summary>
    void Disconnect(string reason);
}
