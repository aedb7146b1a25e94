using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Matches;

/// <summary>Takes the bets and pays the winners, each time together with the record of the match.</summary>
sealed class MatchBook(GameServer server, Database database, DailyPoints dailyPoints)
{
    /// <summary>The only one that there is.</summary>
    public const string PlayersMode = "Players2Mode";

    /// <summary>Matches that ended before the player's own game could show it.</summary>
    internal const string News =
        """
        CREATE TABLE missed_matches (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            match INTEGER NOT NULL REFERENCES matches ON DELETE CASCADE, news TEXT NOT NULL,
            PRIMARY KEY (account, match)) WITHOUT ROWID
        """;

    const string BetReason = "match bet", WinReason = "match won", DrawReason = "match drawn", RefundReason = "match refund";

    static readonly Serializer Json = new();

    /// <summary>The record of a new match; null, and nothing has changed, when somebody can't pay.</summary>
    public MatchDto? Open(string zone, Venue venue, string mode, IReadOnlyList<MatchSeat> seats)
    {
        var persons = seats.Where(seat => !seat.IsHouse).ToArray();
        if (persons.Any(seat => server.Coins.Balance(seat.Account) < venue.Bet)) return null;
        var record = new MatchDto
        {
            matchConfig = new() { modes = [new() { name = PlayersMode, numberOfPlayers = seats.Count }, new() { name = mode }] },
            venue = new() { name = venue.Name, bet = venue.Bet, minimumLevel = venue.MinimumLevel, isVip = venue.IsVip },
            playerIds = [.. seats.Select(seat => $"{seat.Account}")],
        };
        database.InTransaction(() =>
        {
            server.MatchRecords.Open(zone, record);
            foreach (var seat in persons) server.Coins.Change(seat.Account, -venue.Bet, BetReason, record.id);
        });
        return record;
    }

    /// <summary>Books how a match ended, once.</summary>
    public void Close(RunningMatch match)
    {
        var stayed = match.Seats.Where(seat => seat.HasStayed).ToArray();
        foreach (var seat in stayed) SetEarnings(match, seat);
        database.InTransaction(() =>
        {
            match.Record.matchFinishInfo = new()
            {
                isProcessed = true,
                results = { ["server"] = match.Result!.ToRecord() },
                offlinePlayerNames = [.. match.Seats.Except(stayed).Select(seat => seat.Name)],
                maxDailyPointsReachedNames = [.. match.Seats.Where(seat => seat.HasDailyPoints).Select(seat => seat.Name)],
            };
            if (!server.MatchRecords.Close(match.Record)) return;
            foreach (var seat in match.Seats.Where(seat => !seat.HasLeft)) Note(match, seat, seat.Coins);
            foreach (var seat in stayed)
            {
                if (seat.Points > 0) server.Scores.Add(seat.Account, match.Zone, seat.Points);
                if (seat.IsHouse) continue;
                if (seat.Points > 0) dailyPoints.Add(seat.Account, match.Zone, match.Venue, seat.Points);
                if (seat.Coins > 0)
                    server.Coins.Change(seat.Account, seat.Coins, match.Result!.IsDraw ? DrawReason : WinReason, match.Id);
            }
        });
    }

    static void SetEarnings(RunningMatch match, MatchSeat seat)
    {
        var (result, bet, count) = (match.Result!, match.Venue.Bet, match.Seats.Count);
        bool isFirst = result.First.Contains(seat);
        seat.Points = seat.HasDailyPoints || match.EndReason == MatchEndedResponse.NOBODY_PLAYS ? 0
            : MatchEarnings.Points(bet, count, isCouples: false, result.IsDraw, positionIndex: isFirst ? 0 : 1);
        seat.Coins = isFirst ? MatchEarnings.FirstPositionCoins(bet, count, isCouples: false, result.IsDraw) : 0;
    }

    /// <summary>A match that can't go on by the server's own fault costs nobody anything.</summary>
    public void Cancel(MatchDto record) => database.InTransaction(() =>
    {
        record.matchFinishInfo = new() { isInvalid = true };
        if (!server.MatchRecords.Close(record)) return;
        foreach (long account in record.playerIds.Select(long.Parse).Where(account => !server.House.Contains(account)))
        {
            server.Coins.Change(account, record.venue.bet, RefundReason, record.id);
            Note(account, record.id, new() { isInvalid = true });
        }
    });

    /// <summary>Keeps for the player how the match ended for him, until he has seen it.</summary>
    public void Note(RunningMatch match, MatchSeat seat, int coins = 0)
    {
        if (seat.IsHouse || seat.HasReported) return;
        string opponent = match.Seats.First(other => other != seat).Name;
        Note(seat.Account, match.Id, new() { opponent = opponent, coins = coins, isDraw = match.Result?.IsDraw == true });
    }

    /// <summary>His own game has shown him the end.</summary>
    public void Forget(RunningMatch match, MatchSeat seat) => database.Execute(
        "DELETE FROM missed_matches WHERE account = ?1 AND match = ?2", seat.Account, long.Parse(match.Id));

    /// <summary>Takes what the player hasn't seen yet.</summary>
    public List<MissedMatch> TakeMissed(long account) => database.Query(
        "DELETE FROM missed_matches WHERE account = ?1 RETURNING news", row => Json.Deserialize<MissedMatch>(row.GetString(0)),
        account);

    /// <summary>Cancels what was running when the server ended.</summary>
    public void CancelAll() => server.MatchRecords.FindOpen().ForEach(Cancel);

    void Note(long account, string match, MissedMatch news) => database.Execute(
        "INSERT OR REPLACE INTO missed_matches (account, match, news) VALUES (?1, ?2, ?3)",
        account, long.Parse(match), Json.Serialize(news));
}
