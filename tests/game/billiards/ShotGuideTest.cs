/*
 * Compares the directions drawn by the aiming guide with the velocities the balls really get. The
 * test aims with the mouse, notes the guide's two rotations, then shoots through the board with a
 * set force and reads both velocities as soon as the red ball moves.
 */
using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class ShotGuideTest
{
    [Theory]
    [InlineData(0, 0.3f)]
    [InlineData(0, 1)]
    [InlineData(0.7f, 0.3f)]
    [InlineData(-0.7f, 1)]
    public void ShowsTheDirectionsOfBothBallsHoweverHardTheShot(float offset, float force)
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        Ball white = player.Board.GetCueBall().Ball, red = player.Board.Balls[2].Ball;
        // The offset is in ball diameters: 0 is a full hit, 0.7 a thin one, and at about 1 the
        // balls would barely touch.
        var aim = white.pos.Distance(new Vec2(red.pos.x, red.pos.y + offset * 2 * red.radius));
        double toStage = player.Find("Cloth").ToStage.MapVector(1, 0).X * TableMeasures.UnitsPerCentimetre;
        var cue = player.Find("Stick").StagePosition;
        // Stops at 80 percent of the way, short of the target point.
        player.Host.MoveTo((float)(cue.X + aim.x * toStage * 0.8), (float)(cue.Y + aim.y * toStage * 0.8));
        player.Host.Run(0.1);
        // Aiming doesn't count as a turn.
        Assert.All(player.Get<PlayerManager>().Players.Cast<PoolPlayer>(), seat => Assert.Equal(0, seat.TurnCount));

        var parts = player.Find("Guide").Children;
        DisplayObject cueReaction = parts[1], ballReaction = parts[2];
        // Read before the shot, while the guide still shows this aim.
        double shownBall = ballReaction.Rotation, shownCue = cueReaction.Rotation;
        player.Board.SetNextPower(force);
        player.Board.ComunicateShot();
        player.Host.RunUntil(() => red.vel.Module() > 0, "contact");
        Assert.Equal(shownBall, red.vel.DegAngle(), 0.1);
        // After a full hit the cue ball stops, so the guide shows no direction for it.
        Assert.Equal(offset != 0, cueReaction.IsActive);
        if (cueReaction.IsActive) Assert.Equal(shownCue, white.vel.DegAngle(), 0.1);
    }
}
