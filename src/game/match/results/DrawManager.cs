using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>The one open proposal to end a match as a draw.</summary>
public sealed class DrawManager(Dispatcher dispatcher)
{
    AbstractMatch? proposalMatch;

    public bool IsProposalOpen() => proposalMatch != null;

    /// <summary>The player of this device proposes.</summary>
    public void ProposeDraw(AbstractMatch match)
    {
        if (IsProposalOpen()) return;
        dispatcher.Dispatch(GameBaseEvents.PROPOSE_MATCH_DRAW);
        proposalMatch = match;
    }

    /// <summary>Another player has proposed.</summary>
    public void RequestDraw(AbstractMatch match) => proposalMatch = match;

    public void AcceptDraw()
    {
        if (IsProposalOpen()) dispatcher.Dispatch(GameBaseEvents.ACCEPT_MATCH_DRAW);
    }

    public void RejectDraw()
    {
        if (!IsProposalOpen()) return;
        proposalMatch = null;
        dispatcher.Dispatch(GameBaseEvents.REJECT_MATCH_DRAW);
    }

    public void ServerRejectsDraw()
    {
        proposalMatch = null;
        dispatcher.Dispatch(GameBaseEvents.SERVER_REJECT_MATCH_DRAW);
    }
}
