/*
 * Times the frames of a match, game by game, from the moment a full-power shot is sent. Each
 * measurement starts the game anew on its own headless stage, waits for the match scene, lets it
 * settle and then plays the shot through the board manager. All measurements share one window,
 * which draws the stage after each step.
 */
using System.Diagnostics;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Kernel;
using Zorvanta.Headless;

namespace Zorvanta.Benchmarks;

/// <summary>Measures the frames of a match at 1280 × 720 in a real window, while the balls roll after a hard shot.</summary>
static class MatchBenchmark
{
    const int Frames = 300;

    public static void Run(bool quick)
    {
        using var window = new GameWindow(NullLogger.Instance).Open("Match benchmark");
        // A full run repeats each game five times and prints a line for each, so that the spread
        // between runs is visible.
        foreach (string zone in (string[])[GameZone.Carambole, GameZone.EightBall])
            for (int i = 0; i < (quick ? 1 : 5); i++) Measure(zone, window);
    }

    static void Measure(string zone, GameWindow window)
    {
        using var host = new HeadlessStage();
        ZorvantaGame.Start(host.Stage, new GameSettings
        {
            Zone = zone,
            FirstScene = MatchScenes.DebugMatch,
            DataFolder = Path.Combine(Path.GetTempPath(), "match-benchmark"),
        });
        host.RunUntil(() => host.Stage.SceneName == MatchScenes.Match, "match");
        host.Run(2);
        // Draws once before the clock starts, so that the costs of the first drawing stay out of
        // the times.
        window.ShowAtOnce(host.Stage);

        var board = host.Stage.Scene!.Get<ContextView>()!.Context!.Injector.Get<PoolBoardManager>();
        // The aim and the power must be set before the shot is sent. The direction is almost
        // level, with a slight slope of 0.01.
        board.NextAim.SetValues(1, 0.01);
        board.SetNextPower(1);
        board.ComunicateShot();
        double[] times = new double[Frames];
        for (int frame = 0; frame < Frames; frame++)
        {
            long start = Stopwatch.GetTimestamp();
            host.Run(Stage.FixedStep);
            window.ShowAtOnce(host.Stage);
            times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        // With 300 sorted times, the 99 % mark is at index 297, so the slowest two don't affect
        // it.
        Console.WriteLine($"{zone}: median {times[Frames / 2]:F1} ms, 99 % under {times[Frames * 99 / 100]:F1} ms");
    }
}
