using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>
/// The clock of the running turn. It measures real time, so a turn lasts as long on a slow device as on a fast one.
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

    /// <summary>The turn's time is over.</summary>
    public Signal TimedOut { get; } = new();

    /// <summary>No time, no clock.</summary>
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
        // Before the signal: what it sets off may start the next turn's clock.
        enableTimer = false;
        TimedOut.Send();
    }

    /// <summary>How much of the turn is over, from 0 to 1.</summary>
    public float ElapsedRatio() => turnTime > TimeSpan.Zero ? (float)(elapsed / turnTime) : 0;

    public void StopTurn() => enableTimer = false;

    /// <summary>How many turns in a row the player of this device let run out.</summary>
    public int CountConsecutiveTimeout() => countConsecutiveTimeout;

    public void IncreaseConsecutiveTimeout() => countConsecutiveTimeout++;

    public void ResetConsecutiveTimeout() => countConsecutiveTimeout = 0;
}
