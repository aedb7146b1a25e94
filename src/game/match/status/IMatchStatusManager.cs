namespace Zorvanta.Game.Match;

/// <summary>Takes and applies snapshots through the running game, and keeps one to apply later.</summary>
public interface IMatchStatusManager : IMatchStatusHandle
{
    /// <summary>Each match scene brings its own handle.</summary>
    void BindMatchStatusHandle(IMatchStatusHandle matchStatusHandle);

    void SaveStatus(IMatchStatus matchStatus);

    void SnapAndSaveStatus();

    /// <summary>Gives the kept snapshot away: a second call finds none.</summary>
    IMatchStatus? RecoverStatus();

    void Reset();
}
