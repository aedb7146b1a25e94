namespace Zorvanta.Game.Match;

/// <summary>The clock of the running turn.</summary>
public interface ITurnTimeManager
{
    /// <summary>No time, no clock.</summary>
    void StartTurn(int timeInMillis);

    void TimeStepMillis();

    /// <summary>How much of the turn is over, from 0 to 1.</summary>
    float ElapsedRatio();

    void StopTurn();

    /// <summary>How many turns in a row the player of this device let run out.</summary>
    int CountConsecutiveTimeout();

    void IncreaseConsecutiveTimeout();

    void ResetConsecutiveTimeout();
}
