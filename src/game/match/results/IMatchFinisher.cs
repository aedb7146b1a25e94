namespace Zorvanta.Game.Match;

/// <summary>Ends the running match.</summary>
public interface IMatchFinisher
{
    void Finalize(IMatchResult matchResult);

    void FinalizeWithDraw();

    /// <summary>The player leaves for home; an online match goes on without him.</summary>
    void QuitMatch();
}
