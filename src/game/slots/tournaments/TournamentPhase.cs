namespace Zorvanta.Game.Slots;

public enum TournamentPhase
{
    Waiting,
    Running,

    /// <summary>The time is over, and the server has not told the result yet.</summary>
    Ending,

    Finished,
}
