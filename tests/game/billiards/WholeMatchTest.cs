using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Billiards;

public class WholeMatchTest
{
    [Theory]
    [InlineData(GameZone.Carambole, 0, "Player 1", "Player 2")]
    [InlineData(GameZone.Carambole, 1, "Player 1", "Player 2")]
    [InlineData(GameZone.EightBall, 0, "Bot 1", "Player 1")]
    [InlineData(GameZone.NineBall, 0, "Bot 1", "Player 1")]
    public void Is_played_from_the_opening_board_to_its_result(string zone, int mode, params string[] names)
    {
        var table = new Table(zone, mode);
        for (int shots = 0; table.AdvanceToMyTurn(); shots++)
        {
            Assert.True(shots < 300, "The match doesn't come to an end.");
            table.ShootLikeTheComputer();
        }
        var result = table.Finish!.MatchResult;
        var players = result.FirstPositionPlayers.Concat(result.SecondPositionPlayers);
        Assert.Equal(names, players.Select(player => player.Username).Order());
    }
}
