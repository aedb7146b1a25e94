using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Protocol;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Match;

/// <summary>Sends the match's requests to the room in which it is played.</summary>
public sealed class MatchServer(
    ISmartfoxServerMediator sfsMediator, ISfsSerializer sfsSerializer, MatchManager matchManager, MyTimer timer) : IMatchServer
{
    /// <summary>How long the player can see the end of the match before the server is told so, in milliseconds.</summary>
    const int TimeToSee = 2000;

    public void SendGameAction(ResyncStatus resyncStatus) => sfsMediator.RequestInRoom(GAME_ACTION, PublicBody(resyncStatus));

    public void SendRequestSimulateAction(ResyncStatus resyncStatus) =>
        sfsMediator.RequestInRoom(GAME_SIMULATE_ACTION, PublicBody(resyncStatus));

    public void SendOptionalAction(ActionBase action) => sfsMediator.SendToRoom(action);

    public void RequestInitialAction() => sfsMediator.RequestInRoom(GAME_INITIAL_ACTION_REQUEST);

    public void RequestLostActions(int lastBufferActionId) =>
        sfsMediator.RequestInRoom(GAME_REQUEST_LOST_ACTIONS, new RequestLostAction { LastBufferActionId = lastBufferActionId });

    public void RequestMatchStatus() => sfsMediator.RequestInRoom(REQUEST_MATCH_STATUS);

    public void RequestMatchResult(MatchResultRequest result)
    {
        // After this request the server deletes its notifications about the match. If the connection breaks before, the player
        // still gets them after the next log-in.
        var match = matchManager.Match;
        timer.SetTimeout(() =>
        {
            if (matchManager.Match == match) sfsMediator.RequestInRoom(MATCH_RESULT_REQUEST, result);
        }, TimeToSee, persistent: true);
    }

    public void RequestQuitMatch()
    {
        sfsMediator.RequestInRoom(MATCH_QUIT_PLAYER);
        // The player's coins may have changed: the match may just have ended, or the stake may be returned.
        sfsMediator.RequestSyncSessionPlayer();
    }

    public void RequestProposeDraw() => sfsMediator.RequestInRoom(DRAW_PROPOSE_REQUEST);

    public void RequestAcceptDraw() => sfsMediator.RequestInRoom(DRAW_ACCEPT_REQUEST);

    public void RequestRejectDraw() => sfsMediator.RequestInRoom(DRAW_REJECT_REQUEST);

    public void SendConnectionStatus() => sfsMediator.RequestInRoom(RESPONSE_CONNECTION_STATUS);

    public bool IsSeatedAt(SfsRoom table) => sfsMediator.IsSeatedAt(table);

    public SfsUser? FindPlayerOnRoom(string username) => sfsMediator.FindPlayerOnRoom(username);

    public void Disconnect(string reason) => sfsMediator.Disconnect(reason);

    SfsObject PublicBody(ResyncStatus resyncStatus)
    {
        var action = sfsSerializer.Serialize(resyncStatus.action);
        action["P"] = true;
        return new() { ["AC"] = action, ["MS"] = sfsSerializer.Serialize(resyncStatus.matchStatus) };
    }
}
