using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>
/// The clock of the running turn. It measures real time, so a turn lasts as long on a slow computer as on a fast one.
/// </summary>
public sealed class TurnTimeManager
{
    readonly TimeProvider time;
    TimeSpan turnTime;
    TimeSpan elapsed;
    long lastStep;
    bool enableTimer;
    int countConsecutiveTimeout;

    public TurnTimeManager(TimeProvider time, PlayerPresence presence, Context context)
    {
        this.time = time;
        context.Listen(presence.Changed, () =>
        {
            if (!presence.IsInDoubt) ResetConsecutiveTimeout();
        });
    }

    /// <summary>Sent when the turn's time has run out.</summary>
    public Signal TimedOut { get; } = new();

    /// <summary>Starts the clock. With a time of 0 or less the turn has no time limit.</summary>
    public void StartTurn(int timeInMillis)
    {
        if (timeInMillis <= 0) return;
        enableTimer = true;
        turnTime = TimeSpan.FromMilliseconds(timeInMillis);
        elapsed = TimeSpan.Zero;
        lastStep = time.GetTimestamp();
    }

    public void TimeStepMillis()
    {
        if (!enableTimer) return;
        long now = time.GetTimestamp();
        elapsed += time.GetElapsedTime(lastStep, now);
        if (elapsed > turnTime) elapsed = turnTime;
        lastStep = now;
        if (elapsed < turnTime) return;
        // Stops before the signal, because its listeners may start the clock for the next turn.
        enableTimer = false;
        TimedOut.Send();
    }

    /// <summary>The share of the turn's time that has passed, from 0 to 1.</summary>
    public float ElapsedRatio() => turnTime > TimeSpan.Zero ? (float)(elapsed / turnTime) : 0;

    public void StopTurn() => enableTimer = false;

    /// <summary>How many turns in a row the player at this computer has let run out.</summary>
    public int CountConsecutiveTimeout() => countConsecutiveTimeout;

    public void IncreaseConsecutiveTimeout() => countConsecutiveTimeout++;

    public void ResetConsecutiveTimeout() => countConsecutiveTimeout = 0;
}
