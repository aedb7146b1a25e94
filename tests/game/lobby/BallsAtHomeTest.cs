/*
 * Compares two ways of drawing the lobby's moving balls: one surface is kept and redrawn only in
 * part, the other is drawn anew as a whole. The kept surface is drawn after each fixed step,
 * because it builds on what it showed before, until the look of the stage no longer changes.
 */
using SkiaSharp;
using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Lobby;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Lobby;

public sealed class BallsAtHomeTest
{
    [Theory]
    [InlineData(GameZone.Carambole)]
    [InlineData(GameZone.NineBall)]
    public void BallsLeaveNoTracesWhenOnlyTheirWayIsRedrawn(string zone)
    {
        using var window = new HeadlessStage();
        var stage = window.Stage;
        stage.Background = SKColors.DarkGreen;
        stage.Root.Add(new DisplayObject("Balls") { Components = { new BallsAtHome(zone) } });
        var size = new SKImageInfo(stage.Screen.Width, stage.Screen.Height);
        using SKSurface shown = SKSurface.Create(size), anew = SKSurface.Create(size);
        window.Run(Stage.FixedStep);
        stage.Draw(shown);
        window.RunUntil(() => stage.Look.HasChanged, "shot");
        int drawings = 0;
        for (; stage.Look.HasChanged; window.Run(Stage.FixedStep))
        {
            stage.Draw(shown, isKept: true);
            // The counter is tested before it is raised, so drawings 1, 21, 41 and so on are
            // compared.
            if (drawings++ % 20 > 0) continue;
            stage.Draw(anew);
            using SKPixmap seen = shown.PeekPixels(), expected = anew.PeekPixels();
            Assert.True(IsAlike(seen.GetPixelSpan(), expected.GetPixelSpan()), $"Wrong in drawing {drawings}.");
        }
        // The lower limit makes sure that there was a movement to compare.
        Assert.InRange(drawings, 60, 1200);
    }

    /// <summary>Allows small differences, because a part of a ball may be rounded differently than the whole.</summary>
    static bool IsAlike(ReadOnlySpan<byte> seen, ReadOnlySpan<byte> expected)
    {
        // Goes byte by byte through the colours: 100 against 102 passes, 100 against 103 fails.
        for (int i = 0; i < seen.Length; i++)
            if (Math.Abs(seen[i] - expected[i]) > 2) return false;
        return true;
    }
}
