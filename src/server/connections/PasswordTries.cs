namespace Zorvanta.Server.Connections;

/// <summary>
/// Slows down the guessing of passwords from one origin. For one account, the wait grows with each wrong try. Tries for many
/// accounts are all delayed a little. Other origins aren't affected.
/// </summary>
sealed class PasswordTries(TimeProvider time)
{
    const int FreeTries = 5;
    const int FreeNames = 20;

    /// <summary>Beyond this number, the names with the fewest tries are forgotten.</summary>
    const int MostNames = 200;

    static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(1);
    static readonly TimeSpan PauseForManyNames = TimeSpan.FromSeconds(2);

    /// <summary>How long tries are remembered after the wait has ended.</summary>
    static readonly TimeSpan Memory = TimeSpan.FromMinutes(15);

    /// <summary>Tries by the hash of the name, as clients can send long names.</summary>
    readonly Dictionary<int, Tries> byName = [];

    /// <summary>How long the next try is delayed at least.</summary>
    public TimeSpan Pause => byName.Count > FreeNames ? PauseForManyNames : TimeSpan.Zero;

    /// <summary>Counts a try and returns true, or returns false and the remaining seconds when it comes too early.</summary>
    public bool MayTry(string name, out int secondsToWait)
    {
        var now = time.GetElapsedTime(0);
        foreach (var (old, tries) in byName)
            if (now > tries.FreeAgain + Memory) byName.Remove(old);
        var (count, free) = byName.GetValueOrDefault(NumberOf(name));
        secondsToWait = (int)Math.Ceiling(Math.Max(0, (free - now).TotalSeconds));
        if (secondsToWait > 0) return false;
        if (count == 0 && byName.Count == MostNames)
            byName.Remove(byName.MinBy(known => (known.Value.Count, known.Value.FreeAgain)).Key);
        count++;
        byName[NumberOf(name)] = new(count, count < FreeTries ? now : now + TimeSpan.FromSeconds(Math.Min(
            Math.Pow(2, count - FreeTries), LongestWait.TotalSeconds)));
        return true;
    }

    /// <summary>Forgets the tries for an account, as the password was right.</summary>
    public void Forget(string name) => byName.Remove(NumberOf(name));

    static int NumberOf(string name) => name.GetHashCode(StringComparison.OrdinalIgnoreCase);

    readonly record struct Tries(int Count, TimeSpan FreeAgain);
}
