using Zorvanta.Contract;
using Zorvanta.Contract.Economy;

namespace Zorvanta.Server.Tests;

public sealed class BonusTest
{
    [Fact]
    public void DailyBonusesGrowAndStartAgainAfterAMissedDay()
    {
        using var table = new Table();
        var account = table.Server.Accounts.Create("Anna")!;
        string token = table.Server.Accounts.IssueToken(account);
        var steps = new List<int>();
        int coins = 0;
        for (int day = 1; day <= 30; day++, table.Clock.Advance(TimeSpan.FromDays(1)))
        {
            if (day == 10) continue;
            var first = table.Login(token: token).Answer!;
            Assert.True(first.HasLoginBonus);
            steps.Add(first.LoginBonus);
            coins += BonusLadder.Regular.CalculateLoginBonus(first.LoginBonus);
            // The bonus of a day is paid once, however often the player logs in.
            var second = table.Login(token: token);
            Assert.False(second.Answer!.HasLoginBonus);
            Assert.Equal(coins, table.Server.Coins.Balance(account.Id));
            Leave(table, second);
        }
        int[] ladder = [1, 2, 3, 4, 5, 6];
        Assert.Equal([.. ladder, 6, 6, 6, .. ladder, .. Enumerable.Repeat(6, 14)], steps);
    }

    [Fact]
    public void DaysAreCountedInTheServersTimeZone()
    {
        using var table = new Table();
        table.Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("west", TimeSpan.FromHours(-5), "west", "west");
        string token = table.Server.Accounts.IssueToken(table.Server.Accounts.Create("Anna")!);
        var evening = table.Clock.GetLocalNow();
        table.Clock.Advance(TimeSpan.FromHours(18 - evening.Hour + 24));
        Assert.Equal(1, table.Login(token: token).Answer!.LoginBonus);
        // At 20:00 here, the next day has already begun in UTC.
        table.Clock.Advance(TimeSpan.FromHours(26));
        Assert.Equal(2, table.Login(token: token).Answer!.LoginBonus);
    }

    /// <summary>Some machines start with a wrong time and correct it later.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(400)]
    public void AClockThatRanAheadCostsNoBonus(int days)
    {
        using var table = new Table();
        var account = table.Server.Accounts.Create("Anna")!;
        string token = table.Server.Accounts.IssueToken(account);
        table.Server.Players.Grant(account.Id, isVip: true, isPremium: false);
        table.Clock.Correction = TimeSpan.FromDays(days);
        Come();
        table.Clock.Correction = default;
        Assert.Equal((1, false, false), Come());
        for (int day = 2; day <= 5; day++)
        {
            table.Clock.Advance(TimeSpan.FromDays(1));
            Assert.Equal((day, true, true), Come());
        }

        (int Day, bool IsPaid, bool HasFreeCoins) Come()
        {
            var anna = table.Login(token: token);
            var answer = anna.Answer!;
            anna.Client.Request(ExtensionRequestTypes.GET_FREE_COINS_SUPERSLOTS_REQUEST, []);
            anna.Client.Request(
                ExtensionRequestTypes.BET_ON_SUPERSLOTS_REQUEST, new() { ["a"] = 100, ["b"] = 30, ["c"] = "mine" });
            table.Until(() => anna.Heard.Any(line => line.StartsWith(ExtensionRequestTypes.BET_ON_SUPERSLOTS_REQUEST)));
            Leave(table, anna);
            return (answer.LoginBonus, answer.HasLoginBonus, answer.CanGetSlotsFreeCoins);
        }
    }

    /// <summary>Logging in later on the same day doesn't bring it again.</summary>
    [Fact]
    public void PlayersWhoStayOnlineGetTheNextDaysBonus()
    {
        using var table = new Table();
        var account = table.Server.Accounts.Create("Anna")!;
        string token = table.Server.Accounts.IssueToken(account);
        table.Server.Players.Grant(account.Id, isVip: true, isPremium: false);
        var anna = table.Login(token: token);
        int before = table.Server.Coins.Balance(account.Id);
        table.Clock.Advance(TimeSpan.FromDays(1));
        table.Until(() => anna.Heard.Any(line => line.StartsWith(ExtensionRequestTypes.DAY_BEGINS)));
        Assert.Equal(before + BonusLadder.Vip.CalculateLoginBonus(2), table.Server.Coins.Balance(account.Id));
        Assert.False(table.Login(token: token).Answer!.HasLoginBonus);
    }

    [Fact]
    public void ANewVipIsPaidAtOnceAndThenEachMonth()
    {
        using var table = new Table();
        var account = table.Server.Accounts.Create("Anna")!;
        string token = table.Server.Accounts.IssueToken(account);
        var anna = table.Login(token: token);
        table.Server.Operator.Run("vip Anna");
        table.Until(() => anna.Heard.Any(line => line.StartsWith(ExtensionRequestTypes.VIP_BONUS_DUE_SUBSCRIPTION_UPDATE)));
        Assert.Equal(500 + 20_000, table.Server.Coins.Balance(account.Id));

        // Neither a new log-in nor Premium brings a second bonus in the same month.
        table.Server.Operator.Run("premium Anna");
        var second = table.Login(token: token);
        Assert.False(second.Answer!.HasVipBonus);
        Leave(table, second);
        table.Clock.Advance(TimeSpan.FromDays(31));
        var later = table.Login(token: token).Answer!;
        Assert.Equal((2, true), (later.VipBonus, later.HasVipBonus));
        Assert.Equal(500 + 20_000 + 3000 + 54_000, table.Server.Coins.Balance(account.Id));
    }

    static void Leave(Table table, Guest guest)
    {
        guest.Client.Disconnect();
        table.Until(() => table.Server.Sessions.Count == 0);
    }
}
