namespace Zorvanta.Rules;

/// <summary>The two seats of a match, and whose turn it is.</summary>
public interface ISeats
{
    IPoolPlayer TurnPlayer { get; }
    IPoolPlayer Opponent { get; }

    /// <summary>Whether it is the turn of the player in the first seat.</summary>
    bool IsFirstPlayersTurn { get; }

    void MoveToNextPlayer();
}
