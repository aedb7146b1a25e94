namespace Zorvanta.Game.Slots;

public enum TournamentPhase
{
    Waiting,
    Running,

    /// <summary>The time is up, but the server hasn't reported the result yet.</summary>
    Ending,

    Finished,
}
