/*
 * Plays billiards matches without a screen on a Table and checks how they end: by normal play, by
 * a foul on the deciding ball, and by a draw in the middle of a shot. AdvanceToMyTurn runs the
 * match until a person has to shoot, the test then shoots, and Finish holds the result once there
 * is one.
 */
using Zorvanta.Contract;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class WholeMatchTest
{
    [Theory]
    [InlineData(GameZone.Carambole, 0, "Player 1", "Player 2")]
    [InlineData(GameZone.Carambole, 1, "Player 1", "Player 2")]
    [InlineData(GameZone.EightBall, 0, "Bot 1", "Player 1")]
    [InlineData(GameZone.NineBall, 0, "Bot 1", "Player 1")]
    public void IsPlayedFromTheOpeningBoardToItsResult(string zone, int mode, params string[] names)
    {
        var table = new Table(zone, mode);
        // AdvanceToMyTurn returns false only when Finish is set, so the loop ends with a result to
        // read. The limit of 300 shots stops a match that goes on without a winner.
        for (int shots = 0; table.AdvanceToMyTurn(); shots++)
        {
            Assert.True(shots < 300, "The match doesn't come to an end.");
            table.ShootLikeTheComputer();
        }
        var result = table.Finish!.MatchResult;
        var players = result.FirstPositionPlayers.Concat(result.SecondPositionPlayers);
        // The names are sorted because either player may win, so the expected names must be in
        // alphabetical order too.
        Assert.Equal(names, players.Select(player => player.Username).Order());
    }

    [Theory]
    [InlineData(GameZone.EightBall, 8)]
    [InlineData(GameZone.NineBall, 9)]
    public void PocketingTheLastBallWithAFoulIsGivenAsTheReasonOfTheDefeat(string zone, int number)
    {
        var table = new Table(zone);
        table.AdvanceToMyTurn();
        table.Board.IsBreakShot = false;
        table.TurnPlayer.BallType = PoolBall.TYPE_SOLID;
        // Takes balls 1 to 7 off the table, as if they had been potted.
        foreach (var ball in table.Board.Balls.Skip(1).Take(7)) ball.Ball.SetLayer(0);
        // The cue ball follows the other one into the pocket.
        table.Board.Balls[number].Ball.pos.SetValues(20, 20);
        // The cue ball, the other ball and the aim (-1, -1) lie on one diagonal, so the shot
        // drives both towards the same corner.
        table.Board.GetCueBall().Ball.pos.SetValues(30, 30);
        table.Shoot(new Vec2(-1, -1), 0.7, new Vec2(0, 1));
        while (table.Finish == null) table.NextFrame();

        Assert.Equal("Bot 1", table.Finish.MatchResult.FirstPositionPlayers.Single().Username);
        Assert.Contains(TransGame.Match.CUE_BALL_POCKETED, table.Scene.Messages);
        Assert.EndsWith(Trans.Vars(TransGame.Match.fell_with_foul, ("ball", $"{number}")), table.Finish.Reason);
    }

    [Theory]
    [InlineData(nameof(PhysicStartCommand))]
    [InlineData(nameof(PhysicAnalizeCommand))]
    public void ADrawDuringAShotEndsTheMatchForGood(string state)
    {
        var table = new Table(GameZone.Carambole);
        table.AdvanceToMyTurn();
        table.Shoot(new Vec2(1, 0.1), 1);
        while (table.State != state) table.NextFrame();
        table.Get<MatchFinisher>().FinalizeWithDraw();
        var draw = table.Finish;
        // Time goes on after the draw, so that a shot still being worked out would have the chance
        // to change the state or replace the result.
        table.Advance(20);

        Assert.Equal("", table.State);
        Assert.Same(draw, table.Finish);
    }
}
