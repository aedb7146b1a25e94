using System.Diagnostics;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using Zorvanta.Engine.Headless;
using Zorvanta.Engine.Resources;
using Zorvanta.Game;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Benchmarks;

/// <summary>How much of a processor the game takes in a real window while nobody touches the mouse.</summary>
static class IdleBenchmark
{
    public static void Run(bool quick)
    {
        using var window = new GameWindow(NullLogger.Instance).Open("Idle benchmark");
        Measure("home", SceneController.HOME_SCENE_NAME, window, quick ? 3 : 10);
        Measure("match", SceneController.MATCH_DEBUG_SCENE_NAME, window, quick ? 3 : 10);
    }

    static void Measure(string name, string scene, GameWindow window, double seconds)
    {
        var clock = new ManualClock();
        var stage = new Stage(new StageServices(
            TimeProvider.System, NullLogger.Instance, FolderAssets.BesideProgram, new SilentAudio(clock), new HeadlessMachine()));
        ZorvantaGame.Start(stage, new GameSettings
        {
            FirstScene = scene,
            DataFolder = Path.Combine(Path.GetTempPath(), "idle-benchmark"),
        });
        // Until the code is compiled and the last greeting has faded.
        Run(8);
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        int drawn = Run(seconds);
        var spent = Process.GetCurrentProcess().TotalProcessorTime - before;
        Console.WriteLine(
            $"{name}: {100 * spent.TotalSeconds / seconds:F1} % of a core, {drawn / seconds:F0} drawings a second"
            + (drawn > 0 ? $", last because of {stage.Look.LastChanged}" : ""));
        stage.Root.Destroy();

        int Run(double duration)
        {
            int before = window.Drawings;
            long start = Stopwatch.GetTimestamp();
            window.Run(stage, () => Stopwatch.GetElapsedTime(start).TotalSeconds > duration, () => { });
            return window.Drawings - before;
        }
    }
}
