/*
 * Checks the rules that apply before and after a match: how a match is built from room variables
 * or mode names, who sits at it, who may enter a venue, and what levels and bets are worth. The
 * first tests take the game's services from a counting game device, while those on venues, levels
 * and earnings call the calculations directly.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Tests.Match;

public sealed class MatchSetUpTest
{
    [Fact]
    public void AnOnlineMatchIsCreatedFromTheVariablesOfItsRoom()
    {
        // Bob is a computer player in this room, so Ann's device sees a human and an NPC.
        var room = new CountingRoom("bob").Variables;
        var device = new Device("ann");
        var match = device.Get<MatchFactory>().CreateOnline(room);
        Assert.IsType<TuristVenue>(match.Venue);
        Assert.Equal(("m1", CountingConfiguration.Mode, null), (match.Id, match.TypeModeA?.Name, match.TypeModeB));
        Assert.True(match.Is2PlayersMode());
        Assert.True(match.Players[0].IsHuman());
        Assert.True(match.Players[1].IsNpc());

        // The same variables are changed for a second match. A missing id must give an empty text
        // and an unknown venue null, without an exception. Seen from Bob's device, Ann is an
        // online user.
        room.Remove(RoomVariables.MATCH_ID);
        room[RoomVariables.VENUE] = "Nowhere";
        match = new Device("bob").Get<MatchFactory>().CreateOnline(room);
        Assert.Equal(("", null), (match.Id, match.Venue));
        Assert.True(match.Players[0].IsOnlineUser());
    }

    [Fact]
    public void TwoPeopleAtOneDeviceAreBothPlayers()
    {
        var device = new Device();
        // Must come before Launch, which without seats falls back on the default opponent.
        device.Get<ApplicationConfiguration>().SetHumanAsDefaultOpponent();
        device.Launch();
        Assert.Equal(["Player 1", "Player 2"], device.Get<PlayerManager>().Players.Select(player => player.Username));
        Assert.All(device.Get<PlayerManager>().Players, player => Assert.True(player.IsHuman()));
    }

    /// <summary>
    /// The order of the names doesn't matter and unknown ones are skipped. A game mode is required
    /// and a players mode is not, which leaves nothing after the comma in the third case.
    /// </summary>
    [Theory]
    [InlineData("counting,Players2Mode", "counting,Players2Mode")]
    [InlineData("Players2Mode,nonsense,counting", "counting,Players2Mode")]
    [InlineData("counting", "counting,")]
    [InlineData("Players2Mode", null)]
    [InlineData("counting,counting,counting,counting", null)]
    public void AConfigurationIsCreatedFromTheNamesOfModes(string names, string? expected)
    {
        var made = new Device().Get<MatchConfigurationFactory>().Create(names.Split(','));
        Assert.Equal(expected, made == null ? null : $"{made.TypeModeA.Name},{made.PlayersMode?.Name}");
    }

    /// <summary>
    /// The first case meets both limits exactly, with 500 coins and the 100 points at which level 1
    /// begins. Each of the others spoils one condition.
    /// </summary>
    [Theory]
    [InlineData(500, 100, false, true)]
    [InlineData(499, 100, false, false)]
    [InlineData(500, 99, false, false)]
    [InlineData(500, 100, true, false)]
    public void AVenueRequiresCoinsALevelAndSometimesVipStatus(int coins, long points, bool isVipVenue, bool mayPlay)
    {
        // The 9999 points belong to another zone. If they counted, the case with 99 points would
        // wrongly be let in.
        var player = new Player(
            new()
            {
                coin = new() { amount = coins },
                scores = [new() { zoneAlias = "ba8", amount = 9999 }, new() { zoneAlias = "car", amount = points }],
            },
            GameZone.Carambole);
        var venue = new Venue("Corner", bet: 500, minimumLevel: 1, isVipVenue);
        Assert.Equal(mayPlay, new VenueValidator().Validate(player, venue));
    }

    [Fact]
    public void LevelsBeginAtTheirMinimumScore()
    {
        Assert.Equal(
            [0, 100, 316, 694, 1263, 2045], Enumerable.Range(0, 6).Select(LevelCalculator.CalculateMinimumScoreToReachLevel));
        for (int level = 1; level <= 100; level++)
        {
            long minimum = LevelCalculator.CalculateMinimumScoreToReachLevel(level);
            // Tests both sides of each limit: 100 points give level 1 and 99 give level 0; 316
            // give level 2 and 315 still level 1.
            Assert.Equal(
                (level, level - 1), (LevelCalculator.CalculateLevel(minimum), LevelCalculator.CalculateLevel(minimum - 1)));
        }
    }

    [Theory]
    [InlineData(100, 2, false, false, "100,20", 150)]
    [InlineData(500, 2, false, false, "500,100", 750)]
    [InlineData(500, 2, false, true, "200,200", 375)]
    [InlineData(500, 3, false, true, "200,200,200", 375)]
    [InlineData(500, 4, false, false, "1500,250,150,50", 1500)]
    [InlineData(500, 4, true, false, "500,100", 750)]
    [InlineData(50000, 2, false, false, "50000,10000", 75000)]
    public void PointsAndCoinsFollowTheBet(int bet, int players, bool isCouples, bool isDraw, string points, int coins)
    {
        // The row itself tells how many places to ask for: four single players have four, while
        // two couples have only two.
        int positions = points.Split(',').Length;
        Assert.Equal(points, string.Join(',', Enumerable.Range(0, positions)
            .Select(position => MatchEarnings.Points(bet, players, isCouples, isDraw, position))));
        Assert.Equal(coins, MatchEarnings.FirstPositionCoins(bet, players, isCouples, isDraw));
    }
}
