/*
 * Serves the slot venues: status, spins, the card for a full bonus bar and the venue bonus. A spin
 * takes its stake from the free coins first and the balance second, plays it on the player's
 * VenueState and the venue's shared Jackpot, books the prize, saves both, and then counts
 * tournament points and score. Each payout runs in a transaction together with the change of state
 * that goes with it. VenueState decides the outcomes, while this class loads it, books what it
 * returns and has to save it.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Contract.Slots;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Slots;

/// <summary>
/// The slot venues, machines with five reels. Stake and prizes of a spin are booked in one transaction, before the client gets
/// the result.
/// </summary>
sealed class SlotsVenues(
    GameServer server, Database database, SlotsStore store, FreeCoins freeCoins, SlotsTournaments tournaments, TimeProvider time)
    : IFeature
{
    /// <summary>How many coins a player must stake for one point.</summary>
    internal const int CoinsPerPoint = 2;

    static readonly Serializer Json = new();
    static readonly SfsSerializer Sfs = new();

    public void Register(Requests requests)
    {
        requests.OnZone<SlotsVenueStatusRequest>(ExtensionRequestTypes.SUPERSLOTS_STATUS, TellStatus);
        requests.OnZone<SlotSpinRequest>(ExtensionRequestTypes.BET_ON_SUPERSLOTS_REQUEST, Spin);
        requests.OnZone<SlotBonusRequest>(ExtensionRequestTypes.EXCHANGE_SUPERSLOTS_BONUS_REQUEST, TurnCard);
        requests.OnZone<SlotVenueRequest>(ExtensionRequestTypes.EXCHANGE_SUPERSLOTS_VENUE_BONUS_REQUEST, PayVenueBonus);
    }

    /// <exception cref="SfsException">There is no such venue.</exception>
    internal static SlotsVenue Find(string name) =>
        SlotsVenue.Find(name) ?? throw new SfsException($"There is no slots venue \"{name}\".");

    void TellStatus(Session session, SlotsVenueStatusRequest request)
    {
        // The name of the venue that was found is the key for the store, not the text of the
        // request. An unknown venue throws here.
        string machine = Find(request.Venue).Name;
        // A session without an account sees the real jackpot with an empty state.
        var state = session.Account is { } account ? store.Load<VenueState>(account.Id, machine) : new();
        var free = freeCoins.Find(session);
        var answer = new SlotsVenueStatusResponse
        {
            Venue = request.Venue,
            NextFreeCoins = Json.Serialize(free.Next),
            ServerTime = Json.Serialize(time.GetUtcNow()),
            Bonus = state.Bonus,
            BonusMultiplier = state.Multiplier,
            FreeCoins = free.Coins,
            Jackpot = store.LoadJackpot(machine).Coins,
        };
        state.WriteLevelsTo(answer);
        session.Respond(ExtensionRequestTypes.SUPERSLOTS_STATUS, answer);
    }

    void Spin(Session session, SlotSpinRequest request)
    {
        var venue = Find(request.Venue);
        // Both limits must hold before TrySpin: they keep the stake above zero, and the tournament
        // points are divided by the bet per line.
        if (!SlotsBets.PerLine.Contains(request.BetPerLine) || request.Lines is < 1 or > SlotsBets.MAX_LINES)
            throw new SfsException($"A venue takes no bet of {request.BetPerLine} on {request.Lines} lines.");
        // Without an account there is nothing to stake from, so the client gets the same error as
        // a player with too few coins.
        var answer = session.Account is { } account
            ? database.InTransaction(() => TrySpin(account.Id, venue, request.BetPerLine, request.Lines))
            : null;
        if (answer != null) session.Respond(ExtensionRequestTypes.BET_ON_SUPERSLOTS_REQUEST, answer);
        else session.Respond(ExtensionRequestTypes.BET_ON_SUPERSLOTS_ERROR);
    }

    /// <summary>Returns null when the player has too few coins.</summary>
    SfsObject? TrySpin(long account, SlotsVenue venue, int betPerLine, int lines)
    {
        // With a stake of 100 and 30 free coins, 30 are used and the balance pays 70. With 120
        // free coins, all 100 come from them and the balance isn't touched.
        int stake = betPerLine * lines, free = freeCoins.Find(account).Coins, used = Math.Min(free, stake);
        if (used < stake && !server.Coins.Change(account, used - stake, "slots bet")) return null;
        // Free coins are taken only after the balance has paid its part, so a refused spin leaves
        // them as they were.
        if (used > 0) freeCoins.Use(account, used);
        var state = store.Load<VenueState>(account, venue.Name);
        var jackpot = store.LoadJackpot(venue.Name);
        var spin = state.Spin(VenueReels.Of(venue), betPerLine, lines, jackpot, server.Draw);
        if (spin.Prize > 0) server.Coins.Change(account, spin.Prize, "slots prize");
        // State and jackpot are saved whatever the prize, since a losing spin counts its stake as
        // well.
        store.Save(account, venue.Name, state);
        store.Save(venue.Name, jackpot);
        // Runs inside the transaction of the spin, so if a later step throws, the points are
        // undone together with stake and prize.
        tournaments.Count(venue, account, betPerLine, spin.Prize);

        // The score counts the whole stake, including the part paid with free coins. The division
        // rounds down: a stake of 25 brings 12 points.
        var answer = new SlotSpinResponse
        {
            BetPerLine = betPerLine,
            Lines = lines,
            Prize = spin.Prize,
            Bonus = state.Bonus,
            BonusMultiplier = state.Multiplier,
            Jackpot = jackpot.Coins,
            Score = AddScore(account, stake / CoinsPerPoint),
            FreeCoins = free - used,
            Symbols = [.. spin.Symbols.Select(symbol => $"{symbol}")],
        };
        state.WriteLevelsTo(answer);
        var body = Sfs.Serialize(answer);
        var prizes = new SfsArray();
        // The prizes go through JSON one by one, unlike the rest of the answer, so they are
        // attached to the finished body.
        foreach (var prize in spin.Prizes) prizes.Add(SfsObject.FromJson(Json.Serialize(prize.ToRecord())));
        body["dp"] = prizes;
        return body;
    }

    /// <summary>Returns the player's points. A new level brings coins.</summary>
    long AddScore(long account, int points)
    {
        const string zone = ScoreDto.SLOTS_ZONE;
        // The old score must be read before the points are added, as a new level shows only in the
        // comparison of both. A player without a score starts at 0.
        long before = server.Scores.Find([account], zone).GetValueOrDefault(account), now = before + points;
        server.Scores.Add(account, zone, points);
        int level = LevelCalculator.CalculateSlotsLevel(now);
        if (level > LevelCalculator.CalculateSlotsLevel(before))
            server.Coins.ChangeOnce(account, SlotsPrizeCalculator.CalculateLevelUpPrize(level), "slots level", $"{level}");
        return now;
    }

    void TurnCard(Session session, SlotBonusRequest request)
    {
        string machine = Find(request.Venue).Name;
        var answer = session.Account is not { } account ? null : database.InTransaction(() =>
        {
            var state = store.Load<VenueState>(account.Id, machine);
            // Checked inside the transaction on the stored state, so the client's request alone
            // can't win a card.
            if (state.Bonus < VenueState.FullBar) return null;
            var answer = state.TurnCard(server.Draw);
            // The payment and the changed state belong together: if saving fails, the coins are
            // undone too.
            server.Coins.Change(account.Id, answer.Prize, "slots card");
            store.Save(account.Id, machine, state);
            return answer;
        });
        if (answer != null) session.Respond(ExtensionRequestTypes.EXCHANGE_SUPERSLOTS_BONUS_REQUEST, answer);
        else session.Respond(ExtensionRequestTypes.EXCHANGE_SUPERSLOTS_BONUS_ERROR);
    }

    /// <summary>Pays the bonus without an answer: the client gets the new balance with a later message.</summary>
    void PayVenueBonus(Session session, SlotVenueRequest request)
    {
        string machine = Find(request.Venue).Name;
        long account = session.Account!.Id;
        database.InTransaction(() =>
        {
            var state = store.Load<VenueState>(account, machine);
            int coins = state.EmptyFullLevels();
            // No coins means that there is nothing to book, so the state isn't saved either.
            if (coins == 0) return;
            server.Coins.Change(account, coins, "slots venue bonus");
            // Saved in the same transaction as the payment, so a repeated request starts from the
            // state after the payout.
            store.Save(account, machine, state);
        });
    }
}
