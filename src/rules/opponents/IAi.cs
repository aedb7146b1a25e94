namespace Zorvanta.Rules;

/// <summary>A computer opponent who has the turn.</summary>
public interface IAi
{
    /// <summary>
    /// Looks for a shot, which comes last; before it null whenever the search has gone on for as long as a frame has time for.
    /// </summary>
    IEnumerable<ShotAction?> GetAction();

    /// <summary>The shots that the search thought about.</summary>
    IReadOnlyList<ActionScore> GetAllActionScores();
}
