/*
 * Gives offline tests a match server whose calls have no effect, so code that expects an
 * IMatchServer runs without a connection.
 */
using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Does nothing, because offline matches need no server.</summary>
sealed class NoMatchServer : IMatchServer
{
    public void SendGameAction(ResyncStatus resyncStatus) { }

    public void SendRequestSimulateAction(ResyncStatus resyncStatus) { }

    public void SendOptionalAction(ActionBase action) { }

    public void RequestInitialAction() { }

    public void RequestLostActions(int lastBufferActionId) { }

    public void RequestMatchStatus() { }

    public void RequestMatchResult(MatchResultRequest result) { }

    public void RequestQuitMatch() { }

    public void RequestProposeDraw() { }

    public void RequestAcceptDraw() { }

    public void RequestRejectDraw() { }

    public void SendConnectionStatus() { }

    /// <summary>
    /// The two queries answer as if nobody were seated or present. FindPlayerOnRoom gives null
    /// rather than throwing, so its result has to be checked for null.
    /// </summary>
    public bool IsSeatedAt(SfsRoom table) => false;

    public SfsUser? FindPlayerOnRoom(string username) => null;

    public void Disconnect(string reason) { }
}
