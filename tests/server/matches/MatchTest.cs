using Zorvanta.Contract.Match;
using Zorvanta.Rules;

namespace Zorvanta.Server.Tests.Matches;

public sealed class MatchTest : IDisposable
{
    readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void TwoPlayersMeetAndPlayToTheEnd()
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna", seed: 1), new MatchPlayer(table, "Ben", seed: 2));
        anna.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode, PoolRules.CaramboleMode);
        ben.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode);
        table.Until(() => anna.IsAtTable && ben.IsAtTable);
        Assert.Equal((-100, -100), (anna.Gain, ben.Gain));

        Play(anna, ben);

        Assert.Equal(anna.Hashes, ben.Hashes);
        int[] coins = anna.Match!.Winner == null ? [-25, -25] : [-100, 50];
        long[] points = anna.Match.Winner == null ? [40, 40] : [20, 100];
        Assert.Equal(coins, new[] { anna.Gain, ben.Gain }.Order());
        Assert.Equal(points, new[] { anna.Points, ben.Points }.Order());
    }

    [Fact]
    public void WhoeverIsAlonePlaysAgainstTheHouse()
    {
        var anna = new MatchPlayer(table, "Anna");
        anna.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode);
        table.Turn();
        table.Clock.Advance(TimeSpan.FromSeconds(4));
        table.Turn();
        Assert.False(anna.IsAtTable);
        table.Clock.Advance(TimeSpan.FromSeconds(6));
        table.Until(() => anna.IsAtTable);

        Play(anna);

        Assert.Equal(anna.Match!.Winner?.Username == "Anna" ? 50 : anna.Match.Winner == null ? -25 : -100, anna.Gain);
        Assert.DoesNotContain(anna.Guest.Heard, line => line.StartsWith($"{anna.Opponent} "));
    }

    /// <summary>Until everybody has told the end, and the table is given back.</summary>
    void Play(params MatchPlayer[] players) => table.Until(() =>
    {
        foreach (var player in players) player.Play();
        if (players.All(player => player.Match?.IsOver == true)) table.Clock.Advance(TimeSpan.FromSeconds(1));
        return players.All(player => player.Match?.IsOver == true && !player.IsAtTable);
    });
}
