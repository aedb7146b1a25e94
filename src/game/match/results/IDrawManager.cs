namespace Zorvanta.Game.Match;

/// <summary>The one open proposal to end a match as a draw.</summary>
public interface IDrawManager
{
    /// <summary>The player of this device proposes.</summary>
    void ProposeDraw(IMatch match);

    /// <summary>Another player has proposed.</summary>
    void RequestDraw(IMatch match);

    bool IsProposalOpen();

    void AcceptDraw();

    void RejectDraw();

    void ServerRejectsDraw();
}
