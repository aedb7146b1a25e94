/*
 * Moves coins and points at the start and end of a match. Open takes the bet from each person,
 * Close pays by the match's result, and Cancel refunds the bet; house players neither pay nor
 * receive coins. A match is settled once, by the Close or Cancel call for which records.Close
 * returns true. Bookings catches SqliteException and later repeats the same call with the same
 * match, so both must stay repeatable after a failed transaction.
 */
using System.Text.Json;
using Zorvanta.Contract.Match;
using Zorvanta.Server.Data;
using Zorvanta.Server.Economy;
using Zorvanta.Server.Players;

namespace Zorvanta.Server.Matches;

/// <summary>Takes the stakes and pays the winners, each in one transaction with the record of the match.</summary>
sealed class MatchBook(
    MatchRecords records, Coins coins, Scores scores, HousePlayers house, DailyPoints dailyPoints, MissedMatches missedMatches,
    Database database)
{
    const string BetReason = "match bet", WinReason = "match won", DrawReason = "match drawn", RefundReason = "match refund";

    /// <summary>Returns the record of a new match, or null if a player can't pay. Nothing has changed then.</summary>
    public MatchDto? Open(string zone, Venue venue, string mode, IReadOnlyList<MatchSeat> seats)
    {
        var persons = seats.Where(seat => !seat.IsHouse).ToArray();
        // A balance equal to the bet is enough. The check covers all persons before anything is
        // written, so one player who can't pay costs the others nothing.
        if (persons.Any(seat => coins.Balance(seat.Account) < venue.Bet)) return null;
        // MatchHall reads the game mode from modes[1], so the order of the two modes matters. It
        // also parses playerIds as numbers when it resumes a match.
        var record = new MatchDto
        {
            matchConfig = new()
            {
                modes = [new() { name = MatchRules.TwoPlayers, numberOfPlayers = seats.Count }, new() { name = mode }],
            },
            venue = new() { name = venue.Name, bet = venue.Bet, minimumLevel = venue.MinimumLevel, isVip = venue.IsVip },
            playerIds = [.. seats.Select(seat => $"{seat.Account}")],
        };
        database.InTransaction(() =>
        {
            records.Open(zone, record);
            foreach (var seat in persons) coins.Change(seat.Account, -venue.Bet, BetReason);
        });
        NoteDailyPoints(zone, venue, seats);
        return record;
    }

    /// <summary>
    /// Marks the players who have reached the venue's daily limit of points. They get no points for this match.
    /// </summary>
    public void NoteDailyPoints(string zone, Venue venue, IEnumerable<MatchSeat> seats)
    {
        // The mark is set when the match opens and read by SetEarnings at its end, so points won
        // elsewhere in the meantime don't change it.
        foreach (var seat in seats.Where(seat => !seat.IsHouse))
            seat.HasDailyPoints = dailyPoints.IsLimitReached(seat.Account, zone, venue);
    }

    /// <summary>Stores the result of a match and pays the players; a second call does nothing.</summary>
    public void Close(RunningMatch match)
    {
        var stayed = match.Seats.Where(seat => seat.HasStayed).ToArray();
        // Must come before the record is filled, which copies seat.Points. The amounts are
        // assigned, not added, so a repeated attempt gives the same values.
        foreach (var seat in stayed) SetEarnings(match, seat);
        database.InTransaction(() =>
        {
            match.Record.matchFinishInfo = new()
            {
                isProcessed = true,
                results = { ["server"] = match.Ending.Result!.ToRecord() },
                points = match.Seats.ToDictionary(seat => $"{seat.Account}", seat => seat.Points),
                scores = match.Seats.Where(seat => seat.Score != null)
                    .ToDictionary(seat => $"{seat.Account}", seat => seat.Score!.Value),
                offlinePlayerNames = [.. match.Seats.Except(stayed).Select(seat => seat.Name)],
                maxDailyPointsReachedNames = [.. match.Seats.Where(seat => seat.HasDailyPoints).Select(seat => seat.Name)],
            };
            // Guards the payments below: on false the method leaves before any coins or points are
            // booked, so a match isn't paid twice.
            if (!records.Close(match.Record)) return;
            foreach (var seat in match.Seats.Where(seat => !seat.HasLeft)) missedMatches.Add(match, seat, seat.Coins);
            // House players get score points here, but no daily points and no coins.
            foreach (var seat in stayed)
            {
                if (seat.Points > 0) scores.Add(seat.Account, match.Zone, seat.Points);
                if (seat.IsHouse) continue;
                if (seat.Points > 0) dailyPoints.Add(seat.Account, match.Zone, match.Venue, seat.Points);
                if (seat.Coins > 0)
                    coins.Change(seat.Account, seat.Coins, match.Ending.Result!.IsDraw ? DrawReason : WinReason);
            }
        });
    }

    /// <summary>
    /// Needs a result in match.Ending. The daily limit and NOBODY_PLAYS only take away points;
    /// coins depend on a place in result.First alone, even in a draw. Seats outside it get 0 coins,
    /// as Open has already taken their stake.
    /// </summary>
    static void SetEarnings(RunningMatch match, MatchSeat seat)
    {
        var (result, bet, count) = (match.Ending.Result!, match.Venue.Bet, match.Seats.Count);
        bool isFirst = result.First.Contains(seat);
        seat.Points = seat.HasDailyPoints || match.Ending.Reason == MatchEndedResponse.NOBODY_PLAYS ? 0
            : MatchEarnings.Points(bet, count, isCouples: false, result.IsDraw, positionIndex: isFirst ? 0 : 1);
        seat.Coins = isFirst ? MatchEarnings.FirstPositionCoins(bet, count, isCouples: false, result.IsDraw) : 0;
    }

    /// <inheritdoc cref="Cancel(MatchDto)"/>
    public void Cancel(RunningMatch match)
    {
        // Only notes the amounts on the seats; the overload below moves the coins.
        foreach (var seat in match.Seats) (seat.Coins, seat.Points) = (match.Venue.Bet, 0);
        Cancel(match.Record);
    }

    /// <summary>Returns the stakes to the players.</summary>
    public void Cancel(MatchDto record) => database.InTransaction(() =>
    {
        record.matchFinishInfo = new() { isInvalid = true };
        if (!records.Close(record)) return;
        // Older versions deleted the accounts of new players who hadn't played any match to its end.
        var players = database.Query(
            "SELECT id FROM accounts WHERE id IN (SELECT CAST(value AS INTEGER) FROM json_each(?1))", row => row.GetInt64(0),
            JsonSerializer.Serialize(record.playerIds));
        // Accounts that no longer exist have dropped out in the query, and house players paid no
        // stake that could be returned.
        foreach (long account in players.Where(account => !house.Contains(account)))
        {
            // The bet comes from the record, where Open stored the amount it took, so no
            // RunningMatch is needed.
            coins.Change(account, record.venue.bet, RefundReason);
            missedMatches.Add(account, record.id, new() { isInvalid = true });
        }
    });
}
