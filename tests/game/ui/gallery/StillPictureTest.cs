/*
 * Tests the stage's report of change, Look.HasChanged, from both sides. Watch looks for changes
 * that go unreported: it updates one surface only when a change is reported, and otherwise
 * compares that surface with a complete new drawing. The tests then ask the opposite, whether a
 * table or a gallery screen stops reporting changes once it has had time to rest.
 */
using System.Collections.Concurrent;
using SkiaSharp;
using Zorvanta.Contract;
using Zorvanta.Engine;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Tests.Billiards;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;
using Zorvanta.Physics;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>
/// A window isn't redrawn while the stage reports that nothing has changed. Then a new drawing must be the same to the pixel.
/// </summary>
public sealed class StillPictureTest
{
    /// <summary>
    /// Counts still frames in a row, so frames 4, 8 and 12 are compared. A reported change starts
    /// the count again.
    /// </summary>
    const int FramesBetweenLooks = 4;

    static readonly ScreenSize Small = new(640, 480);

    [Theory]
    [InlineData(GameZone.Carambole)]
    [InlineData(GameZone.NineBall)]
    public void ATableRestsUntilSomethingMoves(string zone)
    {
        using var player = new MousePlayer(zone, width: Small.Width, height: Small.Height);
        player.WaitForMyTurn();
        player.Host.Run(6);
        Assert.Null(Watch(player.Host, 0.2));
        player.Host.Run(1);
        Assert.False(player.Host.Stage.Look.HasChanged, $"{player.Host.Stage.Look.LastChanged} never rests.");

        // Moving the pointer must be reported as a change on its own, before any ball moves.
        player.Host.MoveTo(80, 40);
        Assert.True(player.Host.Stage.Look.HasChanged);
        player.Shoot(new Vec2(1, 0.3), 0.4f);
        Assert.Null(Watch(player.Host, 1));
    }

    [Fact]
    public void OnlyScreensWithLastingAnimationsAreRedrawnAllTheTime()
    {
        string[] names;
        using (var game = Open()) names = [.. game.Get<Gallery>().Names];
        // These exhibits are excused only from coming to rest. Both calls of Watch still apply to
        // them, and one that does rest causes no failure.
        string[] lively =
        [
            "Controls", "Custom challenge, waiting", "Home", "Home, every place taken", "Match, draw", "Short text",
            "Waiting room", "Waiting room, opponent",
        ];
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(names, name =>
        {
            using var game = Open();
            game.Get<Gallery>().Show(name, game.Root.Injector);
            // Covers the time just after the exhibit appears. The next check starts 0.7 + 11.3 =
            // 12 s after it, and is skipped if this one has found a fault, since the first fault
            // is kept.
            string? fault = Watch(game, 0.7);
            game.Run(11.3);
            // What has changed is painted once before it is kept as a picture.
            fault ??= Watch(game, 0.2);
            game.Run(Stage.FixedStep);
            if (game.Stage.Look.HasChanged && !lively.Contains(name)) fault ??= $"{game.Stage.Look.LastChanged} never rests";
            if (fault != null) faults.Add($"{name}: {fault}");
        });
        Assert.True(faults.IsEmpty, string.Join('\n', faults.Order()));
    }

    static TestGame Open()
    {
        var game = new TestGame(new GameSettings { FirstScene = "Gallery" }, FolderAssets.BesideProgram);
        game.Stage.Screen = Small;
        game.WaitFor("Gallery");
        return game;
    }

    /// <summary>Draws only what has changed for some seconds. Returns what looks wrong, or null.</summary>
    static string? Watch(HeadlessStage host, double seconds)
    {
        var stage = host.Stage;
        var info = new SKImageInfo(stage.Screen.Width, stage.Screen.Height);
        using var shown = SKSurface.Create(info);
        using var now = SKSurface.Create(info);
        // The complete first drawing is the basis for all later ones. Without it, a screen that
        // never reports a change would be compared with an empty surface.
        stage.Draw(shown);
        int still = 0;
        for (double passed = 0; passed < seconds; passed += Stage.FixedStep)
        {
            host.Run(Stage.FixedStep);
            if (stage.Look.HasChanged)
            {
                stage.Draw(shown, isKept: true);
                still = 0;
                continue;
            }
            // Nobody sees a fault that lasts fewer frames.
            if (++still % FramesBetweenLooks != 0) continue;
            stage.Draw(now);
            using var before = shown.PeekPixels();
            using var after = now.PeekPixels();
            if (!before.GetPixelSpan().SequenceEqual(after.GetPixelSpan())) return $"changes unnoticed after {passed:F2} s";
        }
        return null;
    }
}
