using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Server.Matches;

/// <summary>
/// Invents the past of house players: as many matches as their points suggest, and a few recent matches against each other, which
/// are recorded when a client first asks for them.
/// </summary>
sealed class HousePast(HousePlayers house, MatchRecords records, TimeProvider time, Random random)
{
    const int LastMatches = 3;

    /// <summary>House players are a few levels above the minimum level of their venue.</summary>
    const int LeastLevels = 2, LevelRange = 6;

    static readonly TimeSpan Duration = TimeSpan.FromMinutes(7);

    /// <summary>Returns the points that a house player starts with.</summary>
    public static long PointsAtFirst(long account, Venue venue, string zone)
    {
        // The level differs between the game kinds.
        int level = venue.MinimumLevel + LeastLevels + (int)((account + zone[^1]) % LevelRange);
        long least = LevelCalculator.CalculateMinimumScoreToReachLevel(level);
        return least + Draw(account, zone, LevelCalculator.CalculateMinimumScoreToReachLevel(level + 1) - least);
    }

    /// <summary>
    /// Returns how many matches a house player has played and won before they were recorded; they won every other one. Returns
    /// zeros for other players.
    /// </summary>
    public (long Played, long Won) Count(long account, string zone)
    {
        if (house.FindVenue(account) is not { } home) return default;
        long points = PointsAtFirst(account, home, zone), won = 0;
        foreach (var (venue, next) in VenueConfiguration.Standard.Zip(VenueConfiguration.Standard.Skip(1).Append(null)))
        {
            long from = LevelCalculator.CalculateMinimumScoreToReachLevel(venue.MinimumLevel);
            long to = next == null ? points : LevelCalculator.CalculateMinimumScoreToReachLevel(next.MinimumLevel);
            won += Math.Max(0, Math.Min(points, to) - from) / (PointsOf(venue, place: 0) + PointsOf(venue, place: 1));
        }
        return (2 * won + LastMatches, won + 1);
    }

    /// <summary>Records the last matches of a house player who has none yet.</summary>
    public void WriteDown(string zone, long account)
    {
        if (house.FindVenue(account) is not { } venue) return;
        var all = house.FindAll(venue);
        var player = all.First(seat => seat.Account == account);
        MatchSeat[] rivals = [.. all.Where(seat => seat != player)];
        string[] modes = [.. PoolRules.GetModes(zone)];
        for (int hoursAgo = LastMatches; hoursAgo > 0; hoursAgo--)
        {
            var end = time.GetUtcNow().AddHours(-hoursAgo).AddMinutes(random.Next(50));
            var rival = rivals[random.Next(rivals.Length)];
            var result = random.Next(2) == 0 ? new MatchResult([player], [rival]) : new MatchResult([rival], [player]);
            string mode = modes[random.Next(modes.Length)];
            var match = MatchBook.Describe(venue, mode, [player, rival]);
            match.matchFinishInfo = new()
            {
                isProcessed = true,
                results = { ["server"] = result.ToRecord() },
                points =
                {
                    [$"{result.First[0].Account}"] = PointsOf(venue, place: 0),
                    [$"{result.Second[0].Account}"] = PointsOf(venue, place: 1),
                },
                scores = result.First.Concat(result.Second).Zip(FindScores(zone, mode))
                    .ToDictionary(seat => $"{seat.First.Account}", seat => seat.Second),
            };
            records.AddPast(zone, match, end - Duration, end);
        }
    }

    /// <summary>Draws the scores of the winner and the loser.</summary>
    int[] FindScores(string zone, string mode) => (zone, mode) switch
    {
        (GameZone.NineBall, _) => [],
        (GameZone.EightBall, _) => [PoolTableConfig.TYPE_BALLS_TO_WIN, random.Next(PoolTableConfig.TYPE_BALLS_TO_WIN)],
        (_, PoolRules.FrenchMode) => [random.Next(18, 36), random.Next(3, 18)],
        _ => [TurnAnalizerCarambole.CARAMBOLES_TO_WIN, random.Next(TurnAnalizerCarambole.CARAMBOLES_TO_WIN)],
    };

    /// <summary>Returns a pseudo-random number from 0 up to the limit, always the same for the same account and zone.</summary>
    static long Draw(long account, string zone, long limit) => (account * 7919 + zone[^1] * 104_729L) % limit;

    static int PointsOf(Venue venue, int place) =>
        MatchEarnings.Points(venue.Bet, numPlayers: 2, isCouples: false, isDraw: false, place);
}
