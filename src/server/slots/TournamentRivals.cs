using Zorvanta.Contract.Match;
using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>
/// The house players in the tournaments, so that nobody plays alone. They use the same reels as everybody. Their results are
/// calculated from the tournament's number, so they are the same each time.
/// </summary>
sealed class TournamentRivals(GameServer server)
{
    const int SecondsToJoin = 60, ShortestPause = 5, LongestPause = 9;

    /// <summary>Any bet will do, as the points don't depend on it.</summary>
    const int BetPerLine = 10;

    /// <summary>Returns the current points by account, without the house players who are yet to join.</summary>
    public IEnumerable<KeyValuePair<long, long>> Play(SlotsTournament tournament, DateTimeOffset now)
    {
        // The house players of one match venue play at each slot venue. If there are more slot venues, some play at two.
        var tables = VenueConfiguration.Standard;
        var regulars = tables[tournament.Venue.Place % tables.Count];
        foreach (var player in server.House.FindAll(regulars))
        {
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
