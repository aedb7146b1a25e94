using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>A computer opponent.</summary>
public interface IAi
{
    /// <summary>
    /// Chooses the shot of the seat whose turn it is. The answer comes at once or, when the search takes longer than a
    /// frame has time for, some frames later.
    /// </summary>
    void GetAction(Action<ShotAction> answer);

    /// <summary>The shots that the last search thought about.</summary>
    IReadOnlyList<ActionScore> GetAllActionScores();
}
