/*
 * Serves the mini slots: it reports a player's status, plays spins, and pays out the two bonus
 * bars through the wheel and the card. Each action that changes something loads the player's
 * MiniSlotsState, lets it or RedBonusCards decide the outcome, books coins or products and saves
 * the state, all in one database transaction. A spin also loads and saves the Jackpot, which all
 * players share. Spins fill the bars, and the wheel and card requests empty them. A transaction
 * that returns null has changed nothing, and the client then gets the error message of that
 * request.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Slots;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Slots;

/// <summary>The mini slots. Stake and prize of a spin are booked in one transaction, before the client gets the result.</summary>
public sealed class MiniSlots : IFeature
{
    /// <summary>
    /// The key of this machine in both tables of SlotsStore. Stored rows carry it, so with another
    /// value the saved states and the jackpot would no longer be found.
    /// </summary>
    internal const string Machine = "mini";

    static readonly Serializer Json = new();

    readonly GameServer server;
    readonly Database database;
    readonly SlotsStore store;

    internal MiniSlots(GameServer server, Database database, SlotsStore store) =>
        (this.server, this.database, this.store) = (server, database, store);

    public void Register(Requests requests)
    {
        requests.OnZone(ExtensionRequestTypes.QUERY_MINISLOTS_USER_SHARE_STATUS, (session, _) => TellStatus(session));
        requests.OnZone<MiniSlotSpinRequest>(ExtensionRequestTypes.BET_ON_MINISLOTS_REQUEST, Spin);
        requests.OnZone(ExtensionRequestTypes.EXCHANGE_MINISLOTS_BONUS_REQUEST, (session, _) => TurnWheel(session));
        requests.OnZone(ExtensionRequestTypes.EXCHANGE_MINISLOTS_RED_BONUS_REQUEST, (session, _) => TurnCard(session));
    }

    /// <summary>Gives a player free spins, which are used before they pay for spins with the same bet.</summary>
    public void GiveFreeSpins(long account, int bet, int spins) => database.InTransaction(() =>
    {
        // The spins are added to those left for the same bet: 3 left and 5 given make 8. The bet
        // must be one of SlotsBets.Mini, because Spin refuses all others and the free spins could
        // then not be used.
        var state = Load(account);
        state.AddFreeSpins(bet, spins);
        store.Save(account, Machine, state);
    });

    void TellStatus(Session session)
    {
        // A session without an account gets an empty state, so it sees the real jackpot beside
        // empty bars.
        var state = session.Account is { } account ? Load(account.Id) : new();
        session.Respond(ExtensionRequestTypes.QUERY_MINISLOTS_USER_SHARE_STATUS, new MiniSlotsUserAndSharedStatus
        {
            Jackpot = store.LoadJackpot(Machine).Coins,
            Bonus = state.Bonus,
            Multiplier = state.Multiplier,
            RedBonus = state.RedBonus,
            RedMultiplier = state.RedMultiplier,
            SerializedFreeSpins = Write(state.FreeSpins),
        });
    }

    void Spin(Session session, MiniSlotSpinRequest request)
    {
        // This check must come before any booking. The bet is negated to charge it, so a negative
        // one would add coins.
        if (!SlotsBets.Mini.Contains(request.Bet))
            throw new SfsException($"The mini slot machine takes no bet of {request.Bet}.");
        if (database.InTransaction(() => TrySpin(session.Account!.Id, request.Bet)) is { } result)
            session.Respond(ExtensionRequestTypes.BET_ON_MINISLOTS_RESPONSE, result);
        else session.Respond(ExtensionRequestTypes.BET_ON_MINISLOTS_ERROR);
    }

    /// <summary>Returns null when the player has too few coins.</summary>
    MiniSpinResult? TrySpin(long account, int bet)
    {
        var state = Load(account);
        // The order matters: the balance is touched only when there is no free spin for exactly
        // this bet. When both fail, nothing has been changed yet, so null can be returned without
        // saving.
        if (!state.TryUseFreeSpin(bet) && !server.Coins.Change(account, -bet, "mini slots bet")) return null;
        var jackpot = store.LoadJackpot(Machine);
        // A free spin counts with its full bet, just like a paid one. A bet of 100 adds 100 to
        // Staked, which is one coin more in the jackpot, and wins the jackpot with a chance of 100
        // in 10,000,000.
        var (type, prize) = state.Spin(bet, jackpot, server.Draw);
        if (prize > 0) server.Coins.Change(account, prize, "mini slots prize");
        // Both are saved after a losing spin too, as the stake has raised the jackpot and a free
        // spin may be used up.
        store.Save(account, Machine, state);
        store.Save(Machine, jackpot);
        return new()
        {
            Type = type,
            // Clients show this number as the prize.
            Jacktpot = type == PrizeTypesMiniSlots.JACKPOT ? prize : jackpot.Coins,
            Bonus = state.Bonus,
            Multiplier = state.Multiplier,
            RedBonus = state.RedBonus,
            RedMultiplier = state.RedMultiplier,
            SerializedFreeSpins = Write(state.FreeSpins),
        };
    }

    void TurnWheel(Session session)
    {
        long account = session.Account!.Id;
        var result = database.InTransaction(() =>
        {
            var state = Load(account);
            // Spin caps Bonus at FULL_BAR but goes on adding to BonusBets, so a player who waits
            // with a full bar still raises the multiplier.
            if (state.Bonus < PrizeTypesMiniSlots.FULL_BAR) return null;
            // The multiplier comes from the bets that filled the bar, 10,000 coins giving 10,000 *
            // 0.006 = 60. TurnWheel reads it before it clears them, so the state must be saved
            // afterwards even if the prize is 0.
            var (result, prize) = state.TurnWheel(server.Draw);
            if (prize > 0) server.Coins.Change(account, prize, "mini slots wheel");
            store.Save(account, Machine, state);
            return result;
        });
        if (result != null) session.Respond(ExtensionRequestTypes.EXCHANGE_MINISLOTS_BONUS_RESPONSE, result);
        else session.Respond(ExtensionRequestTypes.EXCHANGE_MINISLOTS_BONUS_ERROR);
    }

    void TurnCard(Session session)
    {
        long account = session.Account!.Id;
        var cards = database.InTransaction(() =>
        {
            var state = Load(account);
            if (state.RedBonus < PrizeTypesMiniSlots.FULL_BAR) return null;
            var owned = server.Products.Load(account);
            var sex = new AvatarProxy(server.Players.Find(account).avatar).Sex;
            // RedCoins is derived from RedBets, so the cards must be dealt before RedBets is
            // cleared below. Bets of 10,000 give an average price of 7,000. If the draw is then
            // between a card of 6,000 and one of 8,000, each has an even chance.
            var cards = RedBonusCards.Deal(RedBonusCards.OfferTo(owned, sex), state.RedCoins, server.Draw);
            server.Products.Add(account, cards.Prize);
            (state.RedBonus, state.RedBets) = (0, 0);
            store.Save(account, Machine, state);
            return cards;
        });
        if (cards == null)
        {
            session.Respond(ExtensionRequestTypes.EXCHANGE_MINISLOTS_RED_BONUS_ERROR);
            return;
        }
        // Deal has taken the prize out of Others, so no card is listed twice. Only the prize was
        // added to the player's products.
        var result = new MiniRedBonusResult { prizeProduct = Write(cards.Prize), lostProducts = cards.Others.ConvertAll(Write) };
        session.Respond(
            ExtensionRequestTypes.EXCHANGE_MINISLOTS_RED_BONUS_RESPONSE, SfsObject.FromJson(Json.Serialize(result)));
    }

    /// <summary>
    /// Each call builds a new object from the stored row, so changes are lost unless the caller
    /// saves it.
    /// </summary>
    MiniSlotsState Load(long account) => store.Load<MiniSlotsState>(account, Machine);

    /// <summary>
    /// Writes only the free spins of the lowest bet, as clients use only the first entry. The others are sent when these are used
    /// up.
    /// </summary>
    static string Write(SortedDictionary<int, int> freeSpins) => Json.Serialize(freeSpins.Take(1).Select(
        entry => new FreeSpins { betCoins = new() { amount = entry.Key }, freeSpins = entry.Value }));

    /// <summary>
    /// The price sent is SaleCost, the same value by which RedBonusCards sorts the offer and weighs
    /// the prize.
    /// </summary>
    static RedBonusProduct Write(Product product) => new()
    {
        price = product.SaleCost,
        name = product.Name,
        category = product.Category.Name,
        family = product.Category.Family,
        stock = 1,
        vip = product.IsVipProduct,
    };
}
