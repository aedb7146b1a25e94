using System.Runtime.InteropServices;
using Zorvanta.Server.Matches;

namespace Zorvanta.Server.Economy;

/// <summary>
/// Limits how many players from one network address get free coins, so that nobody gets them a hundred times by creating a
/// hundred accounts. The limit leaves room for families and school classes.
/// </summary>
sealed class Households(MatchRecords matches, TimeProvider time)
{
    /// <summary>How many new players at one address get free coins on the same day.</summary>
    const int MostNewcomers = 40;

    /// <summary>Players who have played this many matches to their end are no longer new, and always get the coins.</summary>
    const int MatchesOfNewcomer = 10;

    readonly Dictionary<string, HashSet<long>> newcomers = [];
    int today;

    /// <summary>Whether the player gets today's free coins.</summary>
    public bool Reach(Session session)
    {
        if (session.Account is not { } account) return false;
        if (session.Origin.IsThisProgram || matches.CountPlayed($"{account.Id}") >= MatchesOfNewcomer) return true;
        if (today != time.Today) newcomers.Clear();
        today = time.Today;
        var reached = CollectionsMarshal.GetValueRefOrAddDefault(newcomers, session.Origin.Address, out _) ??= [];
        return reached.Contains(account.Id) || reached.Count < MostNewcomers && reached.Add(account.Id);
    }
}
