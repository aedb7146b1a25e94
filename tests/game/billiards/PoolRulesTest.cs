/*
 * Checks how a turn is judged in 8-ball and 9-ball, using shots written as short scripts of hits,
 * pots and rails. Play gets a table from Begin, sets the player's group and removes the balls
 * already pocketed. Only then does ShotScript read the shot against that board and the table's
 * ITurnAnalizer judge it. Play turns the result into a string, so that each row can state its
 * expected outcome as text.
 */
using Zorvanta.Contract;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class PoolRulesTest
{
    /// <summary>
    /// With these gone, the black ball is the one a solid player has to hit: "hit8" is a fault
    /// before that and legal after it.
    /// </summary>
    const string Solids = "1 2 3 4 5 6 7";

    /// <summary>
    /// Without a pocketed ball, a break needs four balls at the rails: three give
    /// INVALID_BREAK_SHOT, four give TurnChange. Pocketing the 8 restarts the turn, even when the
    /// cue ball falls too.
    /// </summary>
    [Theory]
    [InlineData("hit1 pot3", "TurnRepeat")]
    [InlineData("hit1 pot3 pot0", "CUE_BALL_POCKETED")]
    [InlineData("hit1 rail1/0 rail2/0 rail3/0", "INVALID_BREAK_SHOT")]
    [InlineData("hit1 rail1/0 rail2/0 rail3/0 rail4/0", "TurnChange")]
    [InlineData("hit1 pot8 pot0", "TurnRestart")]
    [InlineData("", "INVALID_BREAK_SHOT")]
    public void ABreakIn8BallIsJudgedByTheRules(string shot, string reason) =>
        Assert.Equal(reason, Play(GameZone.EightBall, shot, isBreak: true));

    /// <param name="gone">The balls that were pocketed before.</param>
    [Theory]
    [InlineData("none", "", "hit3 pot9 pot3", "TurnRepeat")]
    [InlineData("none", "", "hit3 pot9 pot0", "CUE_BALL_POCKETED")]
    [InlineData("none", "", "hit8 pot9", "HIT_INVALID_BALL")]
    [InlineData("none", "", "hit3 pot8", "TurnLose BLACK_BALL_TOO_EARLY")]
    [InlineData("solid", "", "hit3 pot3", "TurnRepeat")]
    [InlineData("solid", "", "hit3 pot9", "TurnChange")]
    [InlineData("solid", "", "hit9 pot9 pot3", "HIT_INVALID_BALL")]
    [InlineData("solid", "", "hit9 pot0", "HIT_INVALID_BALL")]
    [InlineData("solid", "", "hit8 rail8/0", "HIT_INVALID_BALL")]
    [InlineData("solid", "", "hit8 pot0", "CUE_BALL_POCKETED")]
    [InlineData("solid", Solids, "hit8 rail8/0", "TurnChange")]
    [InlineData("solid", Solids, "hit8 pot8", "TurnWin")]
    [InlineData("solid", Solids, "hit8 pot8 pot0", "TurnLose CUE_BALL_POCKETED")]
    [InlineData("solid", Solids, "hit9 pot8", "TurnLose HIT_INVALID_BALL")]
    [InlineData("solid", "1 2 3 4 5 6", "hit7 pot7 pot8", "TurnWin")]
    [InlineData("solid", "1 2 3 4 5 6", "hit7 pot8", "TurnLose BLACK_BALL_TOO_EARLY")]
    [InlineData("solid", "", "rail0 hit3", "INVALID_REGULAR_SHOT")]
    [InlineData("solid", "", "hit3 rail1", "TurnChange")]
    [InlineData("solid", "", "rail0 pot0", "DONT_TOUCH_ANY_BALL")]
    public void AShotIn8BallIsJudgedByTheRules(string group, string gone, string shot, string reason) =>
        Assert.Equal(reason, Play(GameZone.EightBall, shot, group: group, gone: gone));

    /// <summary>
    /// The lowest ball left must be hit first. With 1 and 2 gone that is 3, so "hit5 pot3" is a
    /// fault although 3 falls. Pocketing the 9 restarts on a break; later it wins after a legal
    /// shot and loses after a fault. A hit without a rail or a pot passes on a break but not
    /// afterwards.
    /// </summary>
    [Theory]
    [InlineData(true, "", "hit1 pot5", "TurnRepeat")]
    [InlineData(true, "", "hit1", "TurnChange")]
    [InlineData(true, "", "", "INVALID_LOWER_BALL_SHOT")]
    [InlineData(true, "", "hit1 pot0", "CUE_BALL_POCKETED")]
    [InlineData(true, "", "hit2 pot9 pot0", "TurnRestart")]
    [InlineData(false, "1 2", "hit3 pot5", "TurnRepeat")]
    [InlineData(false, "1 2", "hit3 pot3", "TurnRepeat")]
    [InlineData(false, "1 2", "hit5 pot3", "INVALID_LOWER_BALL_SHOT")]
    [InlineData(false, "1 2", "hit3", "INVALID_REGULAR_SHOT")]
    [InlineData(false, "1 2", "hit3 rail3/0", "TurnChange")]
    [InlineData(false, "1 2", "hit3 pot9", "TurnWin")]
    [InlineData(false, "1 2", "hit5 pot9", "TurnLose INVALID_LOWER_BALL_SHOT")]
    [InlineData(false, "1 2", "hit3 pot9 pot0", "TurnLose CUE_BALL_POCKETED")]
    public void AShotIn9BallIsJudgedByTheRules(bool isBreak, string gone, string shot, string reason) =>
        Assert.Equal(reason, Play(GameZone.NineBall, shot, isBreak, gone: gone));

    [Fact]
    public void TheFirstBallPocketedOnAnOpenTableAssignsTheGroups()
    {
        var table = Begin(GameZone.EightBall, isBreak: false);
        // Ball 9 falls before ball 3, so the first player gets the stripes. If the last ball
        // decided, the two groups would be swapped.
        table.Get<ITurnAnalizer>().AnalizeTurn(ShotScript.Read(table.Board, "hit3 pot9 pot3"));
        Assert.Equal(["striped", "solid"], table.Get<PlayerManager>().Players.Select(player => ((PoolPlayer)player).BallType));
    }

    static string Play(string zone, string shot, bool isBreak = false, string group = PoolBall.TYPE_NONE, string gone = "")
    {
        var table = Begin(zone, isBreak);
        // Sets the group of the player at the turn only. The default, TYPE_NONE, leaves the table
        // open.
        table.TurnPlayer.BallType = group;
        // Numbers are indices into Balls, and layer 0 marks a ball as pocketed. An empty string
        // removes nothing.
        foreach (string number in gone.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            table.Board.Balls[int.Parse(number)].Ball.SetLayer(0);
        var result = table.Get<ITurnAnalizer>().AnalizeTurn(ShotScript.Read(table.Board, shot));
        // A fault gives its bare reason, a loss puts "TurnLose" before it. A loss without a reason
        // falls through to the type name, like the other results.
        return result switch
        {
            TurnFault fault => fault.Reason,
            TurnLose { Reason: { } reason } => $"TurnLose {reason}",
            _ => result.GetType().Name,
        };
    }

    static Table Begin(string zone, bool isBreak)
    {
        var table = new Table(zone);
        table.AdvanceToMyTurn();
        // A new table begins with a break, so the flag is cleared only when a regular shot is
        // wanted.
        if (!isBreak) table.Board.IsBreakShot = false;
        return table;
    }
}
