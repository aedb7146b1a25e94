/*
 * Plays millions of spins on the mini machine and in each venue, and prints which share of the
 * stakes comes back and from which prizes. Play divides the spins among 16 players who run in
 * parallel, each with their own random numbers, machine state and jackpot, and then merges their
 * tallies. PlayMini and PlayVenue also cash in the bonuses that fill up along the way. The
 * player's number is the random seed, so a repeated run gives the same figures.
 */
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Slots;
using Zorvanta.Server.Slots;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Measures how much of the stakes the slot machines pay out, how often they pay, and the longest runs without a prize.
/// </summary>
static class SlotsBenchmark
{
    /// <summary>Each player has their own random numbers, so the result doesn't depend on the number of processors.</summary>
    const int Players = 16;

    const int BetPerLine = 100;

    public static void Run(bool isQuick)
    {
        int spins = isQuick ? 10_000_000 : 100_000_000;
        var mini = new Tally();
        foreach (int bet in SlotsBets.Mini)
        {
            mini = Play(spins, (player, count) => PlayMini(bet, player, count));
            Console.WriteLine($"mini: pay-out {mini.PayOut:P1} with bets of {bet:N0}");
        }
        // Each bet replaced the tally of the one before, so this breakdown and the line after it
        // are about the last bet only.
        foreach (var (prize, coins) in mini.Coins.OrderByDescending(entry => entry.Value))
            Console.WriteLine($"  {prize,-18}{(double)coins / mini.Staked,8:P2}");
        Console.WriteLine($"  a prize in {mini.HitRate:P1} of {spins:N0} spins; the longest run "
            + $"without one: {mini.LongestDryRun}");

        foreach (var venue in SlotsVenue.All)
        {
            // The same venue is played twice, with all lines and with a single one, since the
            // number of lines affects how often a spin pays.
            var all = Play(spins, (player, count) => PlayVenue(venue, SlotsBets.MAX_LINES, player, count));
            var one = Play(spins, (player, count) => PlayVenue(venue, 1, player, count));
            Console.WriteLine(
                $"{venue.Name}: pay-out {all.PayOut:P1}, a prize in {all.HitRate:P1} of the spins, "
                + $"the longest run without one: {all.LongestDryRun}; on 1 line {one.PayOut:P1} and {one.HitRate:P1}");
            Console.WriteLine("  " + string.Join(", ", all.Coins.OrderByDescending(entry => entry.Value)
                .Select(entry => $"{entry.Key} {(double)entry.Value / all.Staked:P1}")));
        }
        Console.WriteLine("Cards count with their price. Not counted: free coins, the prizes of tournaments, and those of new");
        Console.WriteLine($"levels, which are {HighestLevelShare():P1} of the stakes at most.");
    }

    static Tally Play(int spins, Func<int, int, Tally> play)
    {
        var tallies = new Tally[Players];
        // Each player writes only to their own place in the array, so no lock is needed.
        // 10,000,000 spins make 625,000 for each of the 16.
        Parallel.For(0, Players, player => tallies[player] = play(player, spins / Players));
        return tallies.Aggregate((all, tally) => all.Add(tally));
    }

    static Tally PlayMini(int bet, int player, int spins)
    {
        var random = new Random(player);
        var (tally, state, jackpot) = (new Tally(), new MiniSlotsState(), new Jackpot(MiniSlots.Machine));
        Product[] offer = [.. RedBonusCards.OfferTo(new(new()), Sex.Undefined)];
        for (int spin = 0; spin < spins; spin++)
        {
            // A free spin adds no stake, but its prize and the spin itself still count.
            if (!state.TryUseFreeSpin(bet)) tally.Staked += bet;
            var (type, prize) = state.Spin(bet, jackpot, random.Next);
            // Only the spin's own prize decides about hits and dry runs. The wheel and the cards
            // below go to the pay-out alone.
            tally.Count(prize);
            tally.Pay(type, prize);
            if (state.Bonus == PrizeTypesMiniSlots.FULL_BAR) tally.Pay("wheel", state.TurnWheel(random.Next).Prize);
            if (state.RedBonus < PrizeTypesMiniSlots.FULL_BAR) continue;
            // The loop empties the red bar itself after the deal; left full, it would deal another
            // card after the next spin.
            tally.Pay("card", RedBonusCards.Deal(offer, state.RedCoins, random.Next).Prize.SaleCost);
            (state.RedBonus, state.RedBets) = (0, 0);
        }
        return tally;
    }

    static Tally PlayVenue(SlotsVenue venue, int lines, int player, int spins)
    {
        var random = new Random(player);
        var (tally, state, jackpot, reels) = (new Tally(), new VenueState(), new Jackpot(venue.Name), VenueReels.Of(venue));
        for (int spin = 0; spin < spins; spin++)
        {
            tally.Staked += BetPerLine * lines;
            var result = state.Spin(reels, BetPerLine, lines, jackpot, random.Next);
            // The total decides whether the spin was a hit, while the single prizes below are
            // sorted by kind for the breakdown.
            tally.Count(result.Prize);
            foreach (var prize in result.Prizes)
            {
                tally.Pay(
                    prize.Symbol is SlotsSymbol.JACKPOT ? "jackpot" : prize.Symbol is SlotsSymbol.SCATTER ? "scatters" : "lines",
                    prize.Coins);
            }
            if (state.Bonus == VenueState.FullBar) tally.Pay("cards", state.TurnCard(random.Next).Prize);
            tally.Pay("venue bonus", state.EmptyFullLevels());
        }
        return tally;
    }

    static double HighestLevelShare()
    {
        // The prize of a level divided by the coins staked to reach it, at its highest over levels
        // 1 to 100. If a prize were 1,000 coins, a point cost 10 coins and the level took 2,000
        // points, the share would be 1,000 / 10 / 2,000 = 5%.
        return Enumerable.Range(1, 100).Max(level =>
            (double)SlotsPrizeCalculator.CalculateLevelUpPrize(level) / SlotsVenues.CoinsPerPoint / PointsOf(level));

        // The points between the start of the previous level and the start of this one, scaled by
        // 100.
        static double PointsOf(int level) => 100d * (Contract.Players.LevelCalculator.CalculateMinimumScoreToReachLevel(level)
            - Contract.Players.LevelCalculator.CalculateMinimumScoreToReachLevel(level - 1));
    }

    sealed class Tally
    {
        long spins, hits, dryRun;

        public long Staked { get; set; }

        public Dictionary<string, long> Coins { get; } = [];

        public long LongestDryRun { get; private set; }

        public double PayOut => (double)Coins.Values.Sum() / Staked;

        public double HitRate => (double)hits / spins;

        public void Count(int prize)
        {
            spins++;
            if (prize > 0) hits++;
            // Prizes of 0, 0, 50, 0 give runs of 1, 2, 0, 1, so the longest stays 2.
            dryRun = prize > 0 ? 0 : dryRun + 1;
            LongestDryRun = Math.Max(LongestDryRun, dryRun);
        }

        public void Pay(string prize, int coins)
        {
            // Prizes of zero are left out, so that no kind is listed that never paid.
            if (coins > 0) Coins[prize] = Coins.GetValueOrDefault(prize) + coins;
        }

        /// <summary>
        /// Changes this tally and returns it. Runs of different players are never joined: 40 and 70
        /// give a longest run of 70, not 110.
        /// </summary>
        public Tally Add(Tally other)
        {
            (spins, hits, Staked) = (spins + other.spins, hits + other.hits, Staked + other.Staked);
            LongestDryRun = Math.Max(LongestDryRun, other.LongestDryRun);
            foreach (var (prize, coins) in other.Coins) Coins[prize] = Coins.GetValueOrDefault(prize) + coins;
            return this;
        }
    }
}
