using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Handles proposals to end a match as a draw. Only one can be open at a time.</summary>
public sealed class DrawManager(IMatchServer server, INotificationPanelLauncher notifications)
{
    AbstractMatch? proposalMatch;

    /// <summary>Sent when the player at this computer has proposed a draw.</summary>
    public Signal Proposed { get; } = new();

    /// <summary>Sent when the player at this computer has accepted another player's proposal.</summary>
    public Signal Accepted { get; } = new();

    /// <summary>Sent when a proposal was rejected and the match continues.</summary>
    public Signal Rejected { get; } = new();

    public bool IsProposalOpen() => proposalMatch != null;

    /// <summary>Proposes a draw for the player at this computer.</summary>
    public void ProposeDraw(AbstractMatch match)
    {
        if (IsProposalOpen()) return;
        proposalMatch = match;
        server.RequestProposeDraw();
        notifications.Toast(match.Is2PlayersMode() ? Trans.Game.draw_proposed : Trans.Game.waiting_draw);
        Proposed.Send();
    }

    /// <summary>Notes another player's proposal.</summary>
    public void RequestDraw(AbstractMatch match) => proposalMatch = match;

    public void AcceptDraw()
    {
        if (!IsProposalOpen()) return;
        server.RequestAcceptDraw();
        Accepted.Send();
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
        Rejected.Send();
    }
}
