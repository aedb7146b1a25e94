namespace Zorvanta.Server.Connections;

/// <summary>
/// Slows down whoever guesses passwords from one origin: for one account each wrong try is followed by a longer wait; whoever
/// goes through many accounts waits a little for each. Nobody else waits.
/// </summary>
sealed class PasswordTries(TimeProvider time)
{
    const int FreeTries = 5;
    const int FreeNames = 20;

    /// <summary>Of more the ones that were tried least are forgotten.</summary>
    const int MostNames = 200;

    static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(1);
    static readonly TimeSpan PauseForManyNames = TimeSpan.FromSeconds(2);

    /// <summary>After so long without a try nothing is held against anybody.</summary>
    static readonly TimeSpan Memory = TimeSpan.FromMinutes(15);

    /// <summary>By a number made of the name: what strangers type may be long.</summary>
    readonly Dictionary<int, Tries> byName = [];

    /// <summary>How long one more try takes at least.</summary>
    public TimeSpan Pause => byName.Count > FreeNames ? PauseForManyNames : TimeSpan.Zero;

    /// <summary>Counts a try. One that comes too early is none: it gets the seconds that are left to wait.</summary>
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

    /// <summary>The password was right.</summary>
    public void Forget(string name) => byName.Remove(NumberOf(name));

    static int NumberOf(string name) => name.GetHashCode(StringComparison.OrdinalIgnoreCase);

    readonly record struct Tries(int Count, TimeSpan FreeAgain);
}
