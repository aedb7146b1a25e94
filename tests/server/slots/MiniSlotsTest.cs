/*
 * Checks the small slot machine through the requests a player sends: prices and prizes, the two
 * bonus bars, the shared jackpot and free spins. Every result hangs on table.Server.Draw, which
 * gets an upper limit and returns a number below it. The constructor sets a seeded random source,
 * and tests that need a certain outcome replace it with a fixed one before spinning. Balances are
 * read from the server before and after a request, and compared with what the answer claims.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Contract.Slots;
using Zorvanta.Protocol;
using static Zorvanta.Contract.Slots.PrizeTypesMiniSlots;

namespace Zorvanta.Server.Tests.Slots;

public sealed class MiniSlotsTest : IDisposable
{
    static readonly Serializer Json = new();

    readonly Table table = new();

    public MiniSlotsTest() => table.Server.Draw = new Random(1).Next;

    public void Dispose() => table.Dispose();

    [Fact]
    public void EachSpinTakesTheBetAndPaysByTheTable()
    {
        var anna = new SlotsPlayer(table, "Anna", 1_000_000);
        var (free, seen) = (new List<FreeSpins>(), new HashSet<string>());
        for (int spin = 0; spin < 1500; spin++)
        {
            // While free spins are left, the next bet must be that of the first entry. Otherwise
            // the first three allowed bets take turns.
            int before = anna.Coins, bet = free.Count > 0 ? free[0].betCoins.amount : SlotsBets.Mini[spin % 3];
            var result = anna.SpinMini(bet);
            // A free spin costs nothing but pays like a paid one: at bet 50 and a multiplier of 2
            // the balance rises by 100, instead of 50 for a paid spin.
            Assert.Equal(before - (free.Count > 0 ? 0 : bet) + Multipliers[result.Type] * bet, anna.Coins);
            free = Json.Deserialize<List<FreeSpins>>(result.SerializedFreeSpins);
            seen.Add(result.Type);
        }
        // Makes sure that the 1500 spins really met these kinds of results, as the check above
        // proves nothing about a kind that never came.
        Assert.Superset(new HashSet<string> { NONE, SIMPLE, DOUBLE, SYMBOL_1, FREE_SPIN, BONUS, RED_BONUS }, seen);
    }

    [Fact]
    public void FullBarsPayOnce()
    {
        var anna = new SlotsPlayer(table, "Anna", 1_000_000);
        // Both bars are still too low, so each exchange is answered with its error code.
        Assert.Equal("ExmsEr", anna.Ask(ExtensionRequestTypes.EXCHANGE_MINISLOTS_BONUS_REQUEST).Code);
        Assert.Equal("Exrmsr", anna.Ask(ExtensionRequestTypes.EXCHANGE_MINISLOTS_RED_BONUS_REQUEST).Code);
        // Set before the red bonus is exchanged, because the cards may then hold no beards or
        // moustaches.
        table.Server.Players.DefineSex(anna.Account, SexDto.WOMAN);
        MiniSpinResult last;
        // Goes on until one result shows both bars full, so that each can be exchanged below
        // without another spin.
        do last = anna.SpinMini(); while (last.Bonus < FULL_BAR || last.RedBonus < FULL_BAR);

        int before = anna.Coins;
        var wheel = anna.Ask<MiniBonusResult>(ExtensionRequestTypes.EXCHANGE_MINISLOTS_BONUS_REQUEST);
        Assert.Equal(last.Multiplier, wheel.Multiplier);
        Assert.Equal(before + CalculateSectorPrize(wheel.Bonus, wheel.Multiplier), anna.Coins);

        var (code, body) = anna.Ask(ExtensionRequestTypes.EXCHANGE_MINISLOTS_RED_BONUS_REQUEST);
        Assert.Equal("ErxmsEr", code);
        var cards = Json.Deserialize<MiniRedBonusResult>(body.ToJson());
        // Together with the prize there are 16 cards.
        Assert.Equal(15, cards.lostProducts.Count);
        Assert.DoesNotContain(cards.lostProducts, product => product.category is "beard" or "moustache");
        var (prize, products) = (cards.prizeProduct, table.Server.Products.Load(anna.Account));
        Assert.True(products.IsBuyed(products.Catalogue.Find($"{prize.family}|{prize.category}|{prize.name}")!));

        // The same requests are refused a second time, and the status shows that bars and
        // multipliers are back at zero.
        Assert.Equal("ExmsEr", anna.Ask(ExtensionRequestTypes.EXCHANGE_MINISLOTS_BONUS_REQUEST).Code);
        Assert.Equal("Exrmsr", anna.Ask(ExtensionRequestTypes.EXCHANGE_MINISLOTS_RED_BONUS_REQUEST).Code);
        var status = anna.Ask<MiniSlotsUserAndSharedStatus>(ExtensionRequestTypes.QUERY_MINISLOTS_USER_SHARE_STATUS);
        Assert.Equal((0, 0f, 0, 0f), (status.Bonus, status.Multiplier, status.RedBonus, status.RedMultiplier));
    }

    [Fact]
    public void PictureCardsComeOnlyFromOpenTopics()
    {
        var anna = new SlotsPlayer(table, "Anna", 1_000_000);
        const int outcomes = 100_000, redBonus = 38_208;
        // The draw among 100,000 outcomes always gets the same value, and any other draw the
        // highest one possible.
        table.Server.Draw = below => below == outcomes ? redBonus : below - 1;
        for (int spin = 0; spin < FULL_BAR; spin++) anna.SpinMini(1000);
        var body = anna.Ask(ExtensionRequestTypes.EXCHANGE_MINISLOTS_RED_BONUS_REQUEST).Body;
        var cards = Json.Deserialize<MiniRedBonusResult>(body.ToJson());
        var topics = cards.lostProducts.Append(cards.prizeProduct)
            .Where(product => product.family == "collectible").Select(product => product.category).ToHashSet();
        // An empty set would pass the next check without proving anything.
        Assert.NotEmpty(topics);
        Assert.Subset(new HashSet<string> { "landmarks", "fast-food", "space", "animals" }, topics);
    }

    [Fact]
    public void WinningTheJackpotResetsItForEverybody()
    {
        SlotsPlayer anna = new(table, "Anna", 10), ben = new(table, "Ben", 0);
        // Ben asks, so the amount seen is the one that other players get.
        float Jackpot() =>
            ben.Ask<MiniSlotsUserAndSharedStatus>(ExtensionRequestTypes.QUERY_MINISLOTS_USER_SHARE_STATUS).Jackpot;
        float start = Jackpot();
        table.Server.Coins.Change(anna.Account, 5000, "test");
        anna.SpinMini(5000);
        // The jackpot grows by a hundredth of the bet: 5000 adds 50.
        Assert.Equal(start + 50, Jackpot());

        int before = anna.Coins;
        table.Server.Draw = _ => 0;
        var result = anna.SpinMini();
        Assert.Equal((JACKPOT, start + 50), (result.Type, result.Jacktpot));
        // The winning bet of 10 is taken as usual, and adds nothing to the amount paid.
        Assert.Equal(before - 10 + start + 50, anna.Coins);
        Assert.Equal(start, Jackpot());
    }

    [Fact]
    public void FreeSpinsCostNothing()
    {
        var anna = new SlotsPlayer(table, "Anna", 0);
        Assert.Equal("QMsEr", anna.Ask("BmnR", new MiniSlotSpinRequest { Bet = 50 }).Code);
        table.Server.MiniSlots.GiveFreeSpins(anna.Account, bet: 50, spins: 2);
        // With the highest draw a spin wins nothing, so the balance can stay at 0 until the end.
        table.Server.Draw = below => below - 1;

        // One of the two spins is left. After the second the list is empty, and the same bet is
        // refused again for want of coins.
        Assert.Equal("""[{"betCoins":{"amount":50},"freeSpins":1}]""", anna.SpinMini(50).SerializedFreeSpins);
        Assert.Equal("[]", anna.SpinMini(50).SerializedFreeSpins);
        Assert.Equal("QMsEr", anna.Ask("BmnR", new MiniSlotSpinRequest { Bet = 50 }).Code);
        Assert.Equal(0, anna.Coins);
    }
}
