using System.Diagnostics;
using System.Runtime;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Desktop;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using Zorvanta.Engine.Resources;
using Zorvanta.Game;
using Zorvanta.Game.Kernel;
using Zorvanta.Headless;

namespace Zorvanta.Benchmarks;

/// <summary>Measures how much processor time the game uses in a real window while nobody touches the mouse.</summary>
static class IdleBenchmark
{
    public static void Run(bool quick)
    {
        using var window = new GameWindow(NullLogger.Instance).Open("Idle benchmark");
        // The lobby from its first second: balls roll there now and then, and the game prepares the next screens.
        Measure("home", "", LobbyScenes.Home, 0, quick ? 15 : 60, window);
        // A match once the last greeting has faded.
        Measure("match", MatchScenes.DebugMatch, MatchScenes.Match, 8, quick ? 3 : 10, window);
    }

    static void Measure(string name, string firstScene, string scene, double wait, double seconds, GameWindow window)
    {
        string folder = Directory.CreateTempSubdirectory("idle-benchmark").FullName;
        var clock = new ManualClock();
        var stage = new Stage(new StageServices(
            TimeProvider.System, NullLogger.Instance, FolderAssets.BesideProgram, new SilentAudio(clock), new HeadlessMachine()));
        ZorvantaGame.Start(stage, new GameSettings
        {
            FirstScene = firstScene,
            DataFolder = folder,
        }, new LocalServer(folder, TimeProvider.System, NullLogger.Instance));
        window.Run(stage, () => stage.SceneName == scene, () => { });
        Run(wait);
        var before = Process.GetCurrentProcess().TotalProcessorTime;
        var compiledBefore = JitInfo.GetCompilationTime();
        int drawn = Run(seconds);
        var spent = Process.GetCurrentProcess().TotalProcessorTime - before;
        // The published game is compiled in advance, so this part doesn't count there. On a busy machine it includes waiting.
        var compiled = JitInfo.GetCompilationTime() - compiledBefore;
        Console.WriteLine(
            $"{name}: {100 * spent.TotalSeconds / seconds:F1} % of a core, "
            + $"at most {100 * compiled.TotalSeconds / seconds:F1} of them compiling, {drawn / seconds:F0} drawings a second"
            + (drawn > 0 ? $", last because of {stage.Look.LastChanged}" : ""));
        stage.Dispose();
        Directory.Delete(folder, recursive: true);

        int Run(double duration)
        {
            int before = window.Drawings;
            long start = Stopwatch.GetTimestamp();
            window.Run(stage, () => Stopwatch.GetElapsedTime(start).TotalSeconds > duration, () => { });
            return window.Drawings - before;
        }
    }
}
