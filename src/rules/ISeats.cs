namespace Zorvanta.Rules;

/// <summary>The two seats of a match, and whose turn it is.</summary>
public interface ISeats
{
    IPoolPlayer TurnPlayer { get; }
    IPoolPlayer Opponent { get; }

    /// <summary>The player who sat down first has the turn.</summary>
    bool IsFirstPlayersTurn { get; }

    void MoveToNextPlayer();
}
