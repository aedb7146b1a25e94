using Zorvanta.Contract;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class CaramboleRulesTest
{
    const int French = 0;
    const int Carambole = 1;

    [Theory]
    [InlineData("hit1 hit2", 0, false)]
    [InlineData("rail0 hit1 rail0 rail1 hit2", 2, false)]
    [InlineData("rail0 rail1 rail2 rail3 hit1 hit1 rail0", 0, true)]
    [InlineData("hit2 rail1 rail2 rail3 hit1", 3, false)]
    [InlineData("hit2 rail0 rail1 rail2 hit1", 3, true)]
    [InlineData("hit1 rail1 rail2 rail3 hit2 rail0", 3, true)]
    [InlineData("rail1/0 hit1 rail2/1 hit2", 0, false)]
    public void AShotCountsTheCushionsBeforeTheSecondBall(string shot, int count, bool isLong)
    {
        var table = Begin(French);
        var report = new PhysicCaramboleReporter().GetTurnReport(
            ShotScript.Read(table.Board, shot), table.Board.GetCueBall().Ball, table.Board.Cushions);
        Assert.Equal(new TurnCaramboleReport(count, isLong), report);
    }

    /// <summary>
    /// Each score is written as "points/turns". In the mode Carambole, every scoring shot is a point. The cue ball of player 2 is
    /// ball 1.
    /// </summary>
    /// <param name="player">The player who shoots.</param>
    /// <param name="first">The score of the player who began the match, before the shot.</param>
    /// <param name="second">The score of the other player, before the shot.</param>
    /// <param name="after">The score of the player whose turn it is after the shot.</param>
    [Theory]
    [InlineData(Carambole, "Player 1", "0/0", "0/0", "hit1 hit2", typeof(TurnChange), "0/1")]
    [InlineData(Carambole, "Player 1", "0/0", "0/0", "rail0 hit1 hit2", typeof(TurnRepeat), "1/0")]
    [InlineData(Carambole, "Player 1", "5/3", "5/3", "rail0 hit1 hit2", typeof(TurnChange), "6/4")]
    [InlineData(Carambole, "Player 2", "6/4", "5/3", "rail0 hit0 hit2", typeof(TurnDraw), "6/4")]
    [InlineData(Carambole, "Player 2", "6/4", "3/3", "rail0 hit0 hit2", typeof(TurnRepeat), "4/3")]
    [InlineData(Carambole, "Player 2", "6/4", "5/3", "hit0 hit2", typeof(TurnLose), "5/4")]
    [InlineData(Carambole, "Player 2", "2/4", "5/3", "rail0 hit0 hit2", typeof(TurnWin), "6/4")]
    [InlineData(French, "Player 1", "0/0", "0/0", "rail1 hit1 hit2", typeof(TurnChange), "3/1")]
    [InlineData(French, "Player 1", "0/0", "0/0", "rail1 rail2 rail3 hit1 hit2", typeof(TurnChange), "9/1")]
    [InlineData(French, "Player 1", "0/0", "0/0", "rail0 rail1 rail2 hit1 hit2", typeof(TurnChange), "11/1")]
    [InlineData(French, "Player 1", "0/0", "0/0", "rail0 rail1 rail2 rail3 hit1 hit2", typeof(TurnChange), "12/1")]
    [InlineData(French, "Player 2", "37/7", "0/6", "hit0", typeof(TurnLose), "0/7")]
    [InlineData(French, "Player 2", "36/7", "0/6", "hit0", typeof(TurnChange), "0/7")]
    [InlineData(French, "Player 1", "34/7", "0/7", "rail1 hit1 hit2", typeof(TurnWin), "37/8")]
    [InlineData(French, "Player 2", "5/10", "2/9", "rail1 hit0 hit2", typeof(TurnDraw), "5/10")]
    [InlineData(French, "Player 2", "5/10", "4/9", "rail1 hit0 hit2", typeof(TurnWin), "7/10")]
    public void AShotDecidesTheNextTurnAndTheScore(
        int mode, string player, string first, string second, string shot, Type result, string after)
    {
        var table = Begin(mode, player);
        foreach (var (seat, score) in table.Get<PlayerManager>().Players.Cast<PoolPlayer>().Zip([first, second]))
        {
            int[] numbers = [.. score.Split('/').Select(int.Parse)];
            if (mode == Carambole) seat.CarambolesCount = numbers[0];
            else seat.CarambolesPoints = numbers[0];
            seat.TurnCount = numbers[1];
        }

        Assert.IsType(result, table.Get<ITurnAnalizer>().AnalizeTurn(ShotScript.Read(table.Board, shot)));
        var turnPlayer = table.TurnPlayer;
        Assert.Equal(
            after, $"{(mode == Carambole ? turnPlayer.CarambolesCount : turnPlayer.CarambolesPoints)}/{turnPlayer.TurnCount}");
    }

    [Fact]
    public void AMatchThatEndsWithTurnsLeftSaysThatNobodyCanCatchUp()
    {
        var table = Begin(French);
        PoolPlayer[] players = [.. table.Get<PlayerManager>().Players.Cast<PoolPlayer>()];
        (players[0].TurnCount, players[1].TurnCount, players[1].CarambolesPoints) = (6, 7, 37);
        table.Shoot(new Vec2(0, -1), 0.01);
        Assert.False(table.AdvanceToMyTurn());
        Assert.EndsWith(" can’t catch up any more", table.Finish!.Reason);
    }

    static Table Begin(int mode, string player = "Player 1")
    {
        var table = new Table(GameZone.Carambole, mode);
        table.AdvanceToMyTurn();
        table.Get<TurnManager>().SetTurnPlayer(player);
        return table;
    }
}
