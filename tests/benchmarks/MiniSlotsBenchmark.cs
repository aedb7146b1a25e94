/*
 * Opens the small slots through the gallery and takes the machine through its moving parts: reels,
 * prize and wheel. Each step starts something and then measures the frames that follow, so the
 * steps build on each other and their order matters. Play drives the clock, the stage and the
 * window together for a span of game time, and Measure prints what Play returns.
 */
using System.Diagnostics;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract.Slots;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using Zorvanta.Engine.Resources;
using Zorvanta.Game;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Ui;
using Zorvanta.Headless;

namespace Zorvanta.Benchmarks;

/// <summary>Measures the frames of the mini slots in a real window while something moves there.</summary>
static class MiniSlotsBenchmark
{
    public static void Run(bool quick)
    {
        var clock = new ManualClock();
        using var window = new GameWindow(NullLogger.Instance).Open("Slots benchmark");
        var stage = new Stage(new StageServices(
            clock, NullLogger.Instance, FolderAssets.BesideProgram, new SilentAudio(clock), new HeadlessMachine()));
        ZorvantaGame.Start(stage, new GameSettings
        {
            FirstScene = "Gallery",
            DataFolder = Path.Combine(Path.GetTempPath(), "slots-benchmark"),
        });
        var services = stage.RootContext!.Injector;
        services.Get<Gallery>().Show("Home", services);
        // After a log-in, the game prepares what the player may open.
        services.Get<ISession>().LoggedIn.Send(new());
        // Runs eight seconds of game time and drops the result, so that the preparation after the
        // log-in doesn't fall into the first measurement.
        Play(8);
        services.Get<Gallery>().Show("Small slots", services);
        Measure("opening", 1);
        var machine = stage.Root.GetInTree<MiniSlots>().Single();
        machine.Reels.Spin();
        Measure("reels turning", 2);
        // Comes after the measured turning, because the reels must be spinning before they can be
        // stopped on a symbol. Nothing needs to follow the stop, so the callback is empty.
        machine.Reels.Stop(PrizeTypesMiniSlots.SYMBOL_7, () => { });
        Measure("reels stopping", 1);
        machine.Prize.Show(1_000_000, 10, () => { }, () => { });
        Measure("epic prize", 3);
        machine.Roulette.Show(2.5f);
        Measure("wheel coming", 1);
        machine.Roulette.Spin();
        Measure("wheel turning", 2);
        stage.Dispose();

        void Measure(string what, double seconds)
        {
            // A full run plays five times as long: the reels turn for 10 seconds of game time
            // instead of 2.
            double[] times = Play(quick ? seconds : 5 * seconds);
            Console.WriteLine(
                $"{what}: median {times[times.Length / 2]:F1} ms, 99 % under {times[times.Length * 99 / 100]:F1} ms, "
                + $"longest {times[^1]:F1} ms");
        }

        double[] Play(double seconds)
        {
            // The length counts game time, not real time: slow frames make the run last longer but
            // don't change how many are measured.
            double[] times = new double[(int)(seconds / Stage.FixedStep)];
            for (int i = 0; i < times.Length; i++)
            {
                long start = Stopwatch.GetTimestamp();
                // The clock and the stage move by the same step, so that whatever reads the clock
                // keeps pace with the animation.
                clock.Advance(Stage.FixedStep);
                stage.Advance(Stage.FixedStep);
                window.ShowAtOnce(stage);
                times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            // Measure relies on this order: it reads the median, the 99 % mark and the longest
            // time by index.
            Array.Sort(times);
            return times;
        }
    }
}
