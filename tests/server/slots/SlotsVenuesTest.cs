/*
 * Checks the large slot machines of all venues: prizes, free coins, bonuses, refused requests and
 * lost connections. Spins go through SlotsPlayer, and their results are compared both with the
 * balance on the server and with prizes that Recompute works out again from the symbols shown. A
 * seeded Draw makes each run the same, and some tests spin in a loop until the state they need has
 * come up.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Tests.Slots;

public sealed class SlotsVenuesTest : IDisposable
{
    static readonly Serializer Json = new();

    readonly Table table = new();

    public SlotsVenuesTest() => table.Server.Draw = new Random(1).Next;

    public void Dispose() => table.Dispose();

    /// <summary>All slot venues, each with another number of lines, and some with the name in capitals.</summary>
    public static TheoryData<string, int> Venues => new(SlotsVenue.All.Select(venue =>
        (venue.Place % 2 == 0 ? venue.Name : venue.Name.ToUpperInvariant(), SlotsBets.MAX_LINES - venue.Place * 13 % 30)));

    [Theory]
    [MemberData(nameof(Venues))]
    public void PrizesMatchWhatTheReelsShow(string venue, int lines)
    {
        // The venue's place decides the other parameters. Place 3 gives 3 * 13 % 30 = 9 lines
        // fewer than the maximum, and odd places come in capitals, so the server must find a venue
        // whatever the case.
        var anna = new SlotsPlayer(table, "Anna", 10_000_000);
        int prizes = 0;
        for (int spin = 0; spin < 300; spin++)
        {
            // The level is noted too, because a spin that raises it pays an extra prize.
            int before = anna.Coins, level = Level(anna);
            var result = anna.Spin(25, lines, venue);
            // Each prize arrives as a JSON text of its own.
            var shown = result.Prizes.ConvertAll(Json.Deserialize<SlotsSpinResultPrize>);
            prizes += shown.Count;

            // The prizes must come in the order of the lines. The server counts lines from 0 and
            // Recompute from 1.
            Assert.Equal(Recompute(result, lines), shown.Where(prize => prize.Symbol != SlotsSymbol.SCATTER)
                .Select(prize => (prize.line + 1, prize.baseWinnings)));
            // Scatters count wherever they appear, not along a line, and more than five pay like
            // five. Their prize multiplies the whole bet: with 20 lines and a multiplier of 2 it
            // is 2 * 25 * 20 = 1000 coins.
            int scatters = result.Symbols.Count(symbol => symbol == "SCATTER");
            Assert.Equal(
                SlotsLineAnalizer.CalculateScatterMultiplier(Math.Min(scatters, 5)) * 25 * lines,
                shown.Where(prize => prize.Symbol == SlotsSymbol.SCATTER).Sum(prize => prize.baseWinnings));
            Assert.Equal(shown.Sum(prize => prize.baseWinnings), result.Prize);
            int levelUp = Level(anna) > level ? SlotsPrizeCalculator.CalculateLevelUpPrize(Level(anna)) : 0;
            // The prize for a new level is not part of result.Prize, so it is added apart.
            Assert.Equal(before - 25 * lines + result.Prize + levelUp, anna.Coins);
        }
        // Without any prizes the comparisons above would hold for empty lists.
        Assert.True(prizes > 3);
    }

    [Fact]
    public void LosingAnswersDoesntChangeTheResults()
    {
        (int, string, string) Play(bool disconnects)
        {
            using var other = new Table();
            // Both plays start from the same seed, so they can only differ if a lost answer makes
            // the server draw, charge or pay differently.
            other.Server.Draw = new Random(5).Next;
            var anna = new SlotsPlayer(other, "Anna", 100_000);
            for (int spin = 0; spin < 60; spin++)
            {
                var request = new SlotSpinRequest { BetPerLine = 10, Lines = 30, Venue = "mine" };
                // Drops the connection at every third spin here and at every fifth of the small
                // machine, so at spin 0, 15, 30 and 45 both answers are lost.
                if (disconnects && spin % 3 == 0) anna.AskAndDisconnect("Boss", request);
                else anna.Ask("Boss", request);
                if (disconnects && spin % 5 == 0) anna.AskAndDisconnect("BmnR", new MiniSlotSpinRequest { Bet = 50 });
                else anna.Ask("BmnR", new MiniSlotSpinRequest { Bet = 50 });
            }
            // Coins and both states are compared, because a bonus bar could be wrong while the
            // balance is right.
            return (anna.Coins, anna.Ask("QMsJ").Body.ToJson(),
                anna.Ask("Slsts", new SlotsVenueStatusRequest { Venue = "mine" }).Body.ToJson());
        }

        Assert.Equal(Play(disconnects: false), Play(disconnects: true));
    }

    [Fact]
    public void ABetAboveTheBalanceIsRefused()
    {
        // One coin less than the bet of 10 * 30 = 300.
        var anna = new SlotsPlayer(table, "Anna", 299);
        Assert.Equal("BossEr", Spin(anna));
        Assert.Equal(299, anna.Coins);

        // Free coins are spent first, and given once a day.
        Assert.Equal(3000, anna.Ask<SlotFreeCoinsResponse>("Grcns").FreeCoins);
        // Each spin takes 300 free coins, so 2700 are left after the first and none after the
        // tenth.
        for (int spin = 1; spin <= 10; spin++) Assert.Equal(3000 - 300 * spin, anna.Spin().FreeCoins);
        // Takes away her own coins and anything won, so that neither kind is left for the next
        // bet.
        table.Server.Coins.Change(anna.Account, -anna.Coins, "test");
        Assert.Equal("BossEr", Spin(anna));
        Assert.Equal(0, anna.Ask<SlotFreeCoinsResponse>("Grcns").FreeCoins);
        table.Clock.Advance(TimeSpan.FromDays(1));
        // Whether free coins are due is told in the answer to a login, so she has to connect
        // again.
        anna.Connect();
        Assert.True(anna.Guest.Answer!.CanGetSlotsFreeCoins);
        Assert.Equal(3000, anna.Ask<SlotFreeCoinsResponse>("Grcns").FreeCoins);

        static string Spin(SlotsPlayer player) =>
            player.Ask("Boss", new SlotSpinRequest { BetPerLine = 10, Lines = 30, Venue = "mine" }).Code;
    }

    [Theory]
    [InlineData("Boss", """{"a":-10,"b":30,"c":"mine"}""")]
    [InlineData("Boss", """{"a":11,"b":30,"c":"mine"}""")]
    [InlineData("Boss", """{"a":10,"b":31,"c":"mine"}""")]
    [InlineData("Boss", """{"a":10,"b":0,"c":"mine"}""")]
    [InlineData("Boss", """{"a":10,"b":30,"c":"moon"}""")]
    [InlineData("Slsts", """{"a":"moon"}""")]
    [InlineData("BmnR", """{"a":-50}""")]
    public void InvalidRequestsEndTheConnection(string code, string body)
    {
        // Each case spoils one value of a request that would otherwise be valid, such as 31 lines
        // instead of 30. Her 1000 coins would cover a valid bet, so the refusal is not for want of
        // money.
        var anna = new SlotsPlayer(table, "Anna", 1000);
        anna.Guest.Client.Request(code, SfsObject.FromJson(body));
        // The guest notes the end of its connection as a line that starts with "lost".
        table.Until(() => anna.Guest.Heard.Any(line => line.StartsWith("lost")));
        Assert.Equal(1000, anna.Coins);
    }

    [Fact]
    public void CollectedBonusesArePaidOnce()
    {
        var anna = new SlotsPlayer(table, "Anna", 10_000_000);
        SlotSpinResponse last;
        // Spins until both bonuses can be collected at the same time.
        do last = anna.Spin(); while (last.Bonus < 20 || last.LowBonus < SlotsUserVenueBonus.MAX_BONUS);

        int before = anna.Coins;
        var cards = anna.Ask<SlotBonusResponse>("SlExmsx", new SlotBonusRequest { Venue = "Mine" });
        Assert.Equal(12, cards.AllPrizes.Distinct().Count());
        Assert.Contains(cards.Prize, cards.AllPrizes);
        Assert.Equal(before + cards.Prize, anna.Coins);
        // The first request has used up the bonus, so the second gets an error.
        Assert.Equal("SlExmsxEr", anna.Ask("SlExmsx", new SlotBonusRequest { Venue = "Mine" }).Code);

        before = anna.Coins;
        anna.Guest.Client.Request("SlvExmsx", new() { ["a"] = "Mine" });
        // Sent twice without waiting, so a bonus that is paid again would show in the balance.
        anna.Guest.Client.Request("SlvExmsx", new() { ["a"] = "Mine" });
        var status = anna.Ask<SlotsVenueStatusResponse>("Slsts", new SlotsVenueStatusRequest { Venue = "Mine" });
        Assert.Equal((0, 0, 0, "Mine"), (status.Bonus, status.LowBonus, status.LowBonusPrize, status.Venue));
        // The medium and high bonuses may have been full by chance and paid too. Each counts by
        // how far its prize fell, which is 0 if it was not collected.
        int others = last.MediumBonusPrize - status.MediumBonusPrize + last.HighBonusPrize - status.HighBonusPrize;
        Assert.Equal(before + last.LowBonusPrize + others, anna.Coins);
    }

    /// <summary>
    /// A player without points in the slots zone is missing from the result and counts as 0.
    /// </summary>
    int Level(SlotsPlayer player) => Contract.Players.LevelCalculator.CalculateSlotsLevel(
        table.Server.Scores.Find([player.Account], Contract.Players.ScoreDto.SLOTS_ZONE).GetValueOrDefault(player.Account));

    /// <summary>The best prize of each line, trying every symbol in place of the wilds.</summary>
    static IEnumerable<(int Line, int Coins)> Recompute(SlotSpinResponse spin, int lines)
    {
        for (int line = 1; line <= lines; line++)
        {
            var rows = SlotsLineExtractor.GetLineCellIndex(line);
            // Symbols holds three cells for each reel, one reel after the other, and row 0 is the
            // last of the three. For reel 1, row 0 is cell 5 and row 2 is cell 3.
            string[] shown = [.. rows.Select((row, reel) => spin.Symbols[3 * reel + 2 - row])];
            // Counts matching cells from the first reel up to the first that differs. WILD,
            // SYMBOL_8, SYMBOL_8, SYMBOL_1 counts 3 for SYMBOL_8 but 1 for WILD and for SYMBOL_1,
            // and the highest multiplier of all symbols wins.
            int best = Enum.GetValues<SlotsSymbol>().Where(symbol => symbol is <= SlotsSymbol.SYMBOL_8 or SlotsSymbol.WILD)
                .Max(symbol => SlotsLineAnalizer.CalculateMultiplier(
                    symbol, shown.TakeWhile(picture => picture == $"{symbol}" || picture == "WILD").Count()));
            // Lines that win nothing are left out, as they are in the server's list.
            if (best > 0) yield return (line, best * spin.BetPerLine);
        }
    }
}
