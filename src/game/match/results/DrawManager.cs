using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>The one open proposal to end a match as a draw.</summary>
public sealed class DrawManager(IMatchServer server, INotificationPanelLauncher notifications, Dispatcher dispatcher)
{
    AbstractMatch? proposalMatch;

    public bool IsProposalOpen() => proposalMatch != null;

    /// <summary>The player of this device proposes.</summary>
    public void ProposeDraw(AbstractMatch match)
    {
        if (IsProposalOpen()) return;
        proposalMatch = match;
        server.RequestProposeDraw();
        dispatcher.Dispatch(GameBaseEvents.PROPOSE_MATCH_DRAW);
    }

    /// <summary>Another player has proposed.</summary>
    public void RequestDraw(AbstractMatch match) => proposalMatch = match;

    public void AcceptDraw()
    {
        if (!IsProposalOpen()) return;
        server.RequestAcceptDraw();
        dispatcher.Dispatch(GameBaseEvents.ACCEPT_MATCH_DRAW);
    }

    public void RejectDraw()
    {
        if (!IsProposalOpen()) return;
        proposalMatch = null;
        server.RequestRejectDraw();
        notifications.Toast(Trans.Game.reject_draw);
    }

    public void ServerRejectsDraw()
    {
        proposalMatch = null;
        dispatcher.Dispatch(GameBaseEvents.SERVER_REJECT_MATCH_DRAW);
    }
}
