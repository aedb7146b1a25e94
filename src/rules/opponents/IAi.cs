namespace Zorvanta.Rules;

/// <summary>A computer opponent whose turn it is.</summary>
public interface IAi
{
    /// <summary>
    /// Searches for a shot and returns it as the last element. The elements before it are null: at each of them the search has
    /// used its time for one frame, and the caller can go on in the next.
    /// </summary>
    IEnumerable<ShotAction?> GetAction();

    /// <summary>The shots that the search considered.</summary>
    IReadOnlyList<ActionScore> GetAllActionScores();
}
