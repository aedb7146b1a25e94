using Zorvanta.Contract.Match;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Matches;

/// <summary>Takes the bets and pays the winners, each time together with the record of the match.</summary>
sealed class MatchBook(GameServer server, Database database, HousePlayers housePlayers)
{
    /// <summary>The only one that there is.</summary>
    public const string PlayersMode = "Players2Mode";

    const string BetReason = "match bet", WinReason = "match won", DrawReason = "match drawn", RefundReason = "match refund";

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
    public void Close(RunningMatch match) => database.InTransaction(() =>
    {
        var result = match.Result!;
        match.Record.matchFinishInfo = new()
        {
            isProcessed = true,
            results = { ["server"] = result.ToRecord() },
            offlinePlayerNames = [.. match.Seats.Where(seat => !seat.IsPaid).Select(seat => seat.Name)],
        };
        if (!server.MatchRecords.Close(match.Record)) return;
        int count = match.Seats.Count;
        foreach (var seat in match.Seats.Where(seat => seat.IsPaid))
        {
            bool isFirst = result.First.Contains(seat);
            server.Scores.Add(seat.Account, match.Zone, MatchEarnings.Points(
                match.Venue.Bet, count, isCouples: false, result.IsDraw, positionIndex: isFirst ? 0 : 1));
            if (!isFirst || seat.IsHouse) continue;
            int coins = MatchEarnings.FirstPositionCoins(match.Venue.Bet, count, isCouples: false, result.IsDraw);
            server.Coins.Change(seat.Account, coins, result.IsDraw ? DrawReason : WinReason, match.Id);
        }
    });

    /// <summary>A match that can't go on by the server's own fault costs nobody anything.</summary>
    public void Cancel(MatchDto record) => database.InTransaction(() =>
    {
        record.matchFinishInfo = new() { isInvalid = true };
        if (!server.MatchRecords.Close(record)) return;
        foreach (long account in record.playerIds.Select(long.Parse).Where(account => !housePlayers.Contains(account)))
            server.Coins.Change(account, record.venue.bet, RefundReason, record.id);
    });

    /// <summary>Cancels what was running when the server ended.</summary>
    public void CancelAll() => server.MatchRecords.FindOpen().ForEach(Cancel);
}
