namespace Zorvanta.Server.Connections;

/// <summary>
/// Slows down whoever guesses passwords from one origin: for one account each try waits for the one before, and longer every
/// time; whoever goes through many accounts waits a little for each. Nobody else waits.
/// </summary>
sealed class PasswordTries(TimeProvider time)
{
    const int FreeTries = 5;
    const int FreeNames = 20;
    static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(1);
    static readonly TimeSpan PauseForManyNames = TimeSpan.FromSeconds(2);

    readonly Dictionary<string, Tries> byName = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Counts one more try and tells how long it has to wait.</summary>
    public TimeSpan Next(string name)
    {
        var now = time.GetElapsedTime(0);
        var (count, free) = byName.GetValueOrDefault(name);
        if (free < now) free = now;
        var pause = count < FreeTries ? TimeSpan.Zero : TimeSpan.FromSeconds(Math.Min(
            Math.Pow(2, count - FreeTries), LongestPause.TotalSeconds));
        byName[name] = new(count + 1, free + pause);
        var wait = free + pause - now;
        return byName.Count > FreeNames && wait < PauseForManyNames ? PauseForManyNames : wait;
    }

    /// <summary>The password was right.</summary>
    public void Forget(string name) => byName.Remove(name);

    readonly record struct Tries(int Count, TimeSpan FreeAgain);
}
