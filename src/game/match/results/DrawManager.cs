using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>The one open proposal to end a match as a draw.</summary>
public sealed class DrawManager(IMatchServer server, INotificationPanelLauncher notifications)
{
    AbstractMatch? proposalMatch;

    /// <summary>The player of this device has proposed.</summary>
    public Signal Proposed { get; } = new();

    /// <summary>He has agreed to another player's proposal.</summary>
    public Signal Accepted { get; } = new();

    /// <summary>The match goes on.</summary>
    public Signal Rejected { get; } = new();

    public bool IsProposalOpen() => proposalMatch != null;

    /// <summary>The player of this device proposes.</summary>
    public void ProposeDraw(AbstractMatch match)
    {
        if (IsProposalOpen()) return;
        proposalMatch = match;
        server.RequestProposeDraw();
        notifications.Toast(match.Is2PlayersMode() ? Trans.Game.draw_proposed : Trans.Game.waiting_draw);
        Proposed.Send();
    }

    /// <summary>Another player has proposed.</summary>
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
