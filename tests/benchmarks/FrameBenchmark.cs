/*
 * Builds one still screen of objects, shows it in a window and times how long each frame takes to
 * advance and draw. Run first passes some frames through the same Frame method that it measures
 * later, then records one time per frame and the bytes allocated over the whole loop. The sorted
 * times give the median and the 99 % mark.
 */
using System.Diagnostics;
using Microsoft.Extensions.Logging.Abstractions;
using SkiaSharp;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Headless;

namespace Zorvanta.Benchmarks;

/// <summary>Measures the frames of a full screen: 500 objects, 60 of them labels, at 1280 × 720 in a real window.</summary>
static class FrameBenchmark
{
    const int Objects = 500, Labels = 60;

    public static void Run(bool quick)
    {
        var clock = new ManualClock();
        using var window = new GameWindow(NullLogger.Instance).Open("Frame benchmark");
        var stage = new Stage(new StageServices(
            clock, NullLogger.Instance, FolderAssets.BesideProgram, new SilentAudio(clock), new HeadlessMachine()));
        stage.Root.Children.Add(FullScreen());

        int frames = quick ? 300 : 3000;
        // These 60 frames go untimed, so that first-use work such as compiling doesn't count as
        // frame time.
        for (int i = 0; i < 60; i++) Frame(window, stage);
        double[] times = new double[frames];
        // Read after the array of times exists, so that the array isn't counted. The counter
        // covers this thread only, so allocations on other threads don't show up.
        long allocated = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < frames; i++)
        {
            long start = Stopwatch.GetTimestamp();
            Frame(window, stage);
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;
        Array.Sort(times);
        Console.WriteLine(
            $"frame: median {times[frames / 2]:F2} ms, 99 % under {times[frames * 99 / 100]:F2} ms, "
                + $"{allocated / frames} bytes allocated a frame");
    }

    static void Frame(GameWindow window, Stage stage)
    {
        stage.Advance(Stage.FixedStep);
        window.ShowAtOnce(stage);
    }

    static DisplayObject FullScreen()
    {
        string[] icons = ["home", "friends", "trophy", "coin", "cue", "cards", "star", "gift"];
        var screen = new DisplayObject("Full screen");
        screen.Add(new Frame(1366, 768) { Color = new SKColor(0xFF14382E) });
        // Starts at 1 and fills rows of 32: item 33 lands in column 1 of row 1, at X = -599 and Y
        // = 304.
        for (int i = 1; i < Objects; i++)
        {
            var item = screen.Add(new DisplayObject { X = -640 + i % 32 * 41, Y = 350 - i / 32 * 46 });
            // 500 / 60 is 8 in whole numbers, so items 8, 16 and so on up to 496 become labels.
            item.Add<Widget>(i % (Objects / Labels) == 0 ? new Label($"{i}", 16, TextWeight.Medium)
                : i % 3 == 0 ? new Frame(36, 36, 8) { Color = new SKColor(0xFFB98A3C) }
                : new Sprite("icons", icons[i % icons.Length]) { Width = 32, Height = 32 });
        }
        return screen;
    }
}
