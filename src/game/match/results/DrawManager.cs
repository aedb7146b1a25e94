using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

public sealed class DrawManager(Dispatcher dispatcher) : IDrawManager
{
    IMatch? proposalMatch;

    public bool IsProposalOpen() => proposalMatch != null;

    public void ProposeDraw(IMatch match)
    {
        if (IsProposalOpen()) return;
        dispatcher.Dispatch(GameBaseEvents.PROPOSE_MATCH_DRAW);
        proposalMatch = match;
    }

    public void RequestDraw(IMatch match) => proposalMatch = match;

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
