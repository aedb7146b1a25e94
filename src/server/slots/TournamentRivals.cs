using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>
/// The house's players in the tournaments, so that nobody plays there alone. They turn the same reels as everybody; each
/// tournament gives them the same luck again, whenever one looks.
/// </summary>
sealed class TournamentRivals(GameServer server)
{
    const int SecondsToJoin = 60, ShortestPause = 5, LongestPause = 9;

    /// <summary>Points don't depend on it.</summary>
    const int BetPerLine = 10;

    /// <summary>They have played here before, some more than others.</summary>
    const long LeastScore = 20_000;

    /// <summary>The points that they have by now, by account; who has yet to join is left out.</summary>
    public IEnumerable<KeyValuePair<long, long>> Play(SlotsTournament tournament, DateTimeOffset now)
    {
        // Each machine has its regulars; where there are more machines than tables, they play at two.
        var tables = VenueConfiguration.Standard;
        var regulars = tables[tournament.Venue.Place % tables.Count];
        foreach (var player in server.House.FindAll(regulars))
        {
            server.Scores.Start(player.Account, ScoreDto.SLOTS_ZONE, LeastScore * (1 + player.Account % 11));
            if (Play(tournament, player.Account, (now - tournament.Start).TotalSeconds) is { } points)
                yield return new(player.Account, points);
        }
    }

    static long? Play(SlotsTournament tournament, long account, double seconds)
    {
        var random = new Random(unchecked((int)(tournament.Number * 31 + account)));
        var reels = VenueReels.Of(tournament.Venue);
        var cells = new SlotsSymbol[VenueReels.Count * VenueReels.Rows];
        long? points = null;
        for (int spin = random.Next(SecondsToJoin); spin < seconds; spin += random.Next(ShortestPause, LongestPause))
        {
            reels.Spin(cells, random.Next);
            int prize = VenueReels.FindPrizes(cells, BetPerLine, SlotsBets.MAX_LINES).Sum(prize => prize.Coins);
            points = (points ?? 0) + SlotsTournaments.PointsOf(BetPerLine, prize);
        }
        return points;
    }
}
