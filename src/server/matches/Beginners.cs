using Zorvanta.Contract.Match;
using Zorvanta.Rules;

namespace Zorvanta.Server.Matches;

/// <summary>Who still learns a game. The house gives him a chance: nobody should always lose.</summary>
sealed class Beginners(MatchRecords matches, Random random)
{
    /// <summary>Matches after which a player knows what can happen.</summary>
    const int FirstMatches = 5;

    /// <summary>Of so many matches everybody should win one.</summary>
    const int MatchesPerVictory = 2;

    /// <summary>
    /// The house can score six caroms in a row and leave somebody with one shot. Until he has won once, it plays with him, if he
    /// lets it choose, where each has his ten turns.
    /// </summary>
    public string ChooseMode(long player, string zone, IReadOnlyList<string> modes) =>
        modes.Contains(PoolRules.FrenchMode) && matches.FindTally($"{player}", zone) is { Played: < FirstMatches } or { Won: 0 }
            ? PoolRules.FrenchMode : modes[random.Next(modes.Count)];

    /// <summary>
    /// Whether the house holds back in a match. It does so for the smallest bet alone: else one could lose on purpose first.
    /// </summary>
    public bool AreSpared(string zone, Venue venue, IReadOnlyList<MatchSeat> seats)
    {
        if (venue.Name != PassportVenue.NAME || seats.Where(seat => !seat.IsHouse).ToArray() is not [var alone]) return false;
        var (played, won) = matches.FindTally($"{alone.Account}", zone);
        return played < FirstMatches || played >= MatchesPerVictory * won;
    }
}
