/*
 * Checks how a touch turns the cue and how it shoots. Two theories cover the angle arithmetic of
 * StickMobileState, and a match played through touch input shows the effect on the stage.
 */
using Zorvanta.Contract;
using Zorvanta.Game.Billiards;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class StickTest
{
    /// <summary>
    /// Angles are in degrees and wrap around: from 179 to -179, plain subtraction gives -358, but
    /// the short way is 2.
    /// </summary>
    [Theory]
    [InlineData(200, 10, 0)] // The touch jumped to the other side of the ball.
    [InlineData(-179, 179, 2)]
    [InlineData(179, -179, -2)]
    [InlineData(5, -5, 10)]
    [InlineData(95, 85, 10)]
    public void ATouchTurnsTheCueTheShortWay(float to, float from, float expected) =>
        Assert.Equal(expected, StickMobileState.Change(to, from), 3);

    [Theory]
    [InlineData(0.4f, 0.04f)]
    [InlineData(-0.8f, -0.12f)]
    [InlineData(3, 1.95f)]
    [InlineData(50, 26)]
    public void ASlowTouchTurnsTheCueFinely(float step, float expected) =>
        Assert.Equal(expected, StickMobileState.Damp(step), 3);

    [Fact]
    public void OnATouchScreenATapAimsAndThePowerBarShoots()
    {
        using var player = new MousePlayer(GameZone.Carambole, isTouch: true);
        player.WaitForMyTurn();
        var ball = player.Find("Stick").StagePosition;
        player.Host.MoveTo(ball.X + 100, ball.Y - 100);
        Assert.Equal(0, player.Find("Stick").Rotation);
        // Moving alone has left the cue at 0. The tap, at +100 in X and -100 in Y from the ball,
        // turns it to -45.
        player.Host.Press();
        player.Host.Release();
        Assert.Equal(-45, player.Find("Stick").Rotation, 1);

        var bar = player.Find("Power-Bar");
        player.Host.MoveTo(bar);
        var end = bar.ToStage.MapPoint(-200, 0);
        player.Host.Drag(end.X, end.Y);
        Assert.False(player.IsMyTurn);
    }
}
