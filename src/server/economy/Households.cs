using System.Runtime.InteropServices;
using Zorvanta.Server.Matches;

namespace Zorvanta.Server.Economy;

/// <summary>
/// The coins that the house gives to everybody, each day and at the beginning, reach an address as they would reach those who
/// live or learn there. Nobody gets them a hundred times by making a hundred accounts.
/// </summary>
sealed class Households(MatchRecords matches, TimeProvider time)
{
    /// <summary>So many newcomers at one address get coins on the same day: a school class may try the game.</summary>
    const int MostNewcomers = 40;

    /// <summary>Who has played so many matches to their end is no newcomer, and gets his coins whoever else comes.</summary>
    const int MatchesOfNewcomer = 10;

    readonly Dictionary<string, HashSet<long>> newcomers = [];
    int today;

    /// <summary>Whether today's coins are for this player, too.</summary>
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
