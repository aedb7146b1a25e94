/*
 * Runs the game on a headless stage, shows each frame in a real window and prints how long frames
 * take. Each Measure starts a new game, opens the portrait list through the Gallery and scrolls it
 * twice, then opens the categories of the avatar editor. The Visitor is passed to the game only to
 * get hold of its services.
 */
using System.Diagnostics;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract.Avatars;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;
using Zorvanta.Headless;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Measures the frames while a list of a hundred players is scrolled from end to end in four seconds, and how long it takes to
/// open a category of the avatar editor.
/// </summary>
static class FacesBenchmark
{
    /// <summary>
    /// Four seconds at 60 frames per second.
    /// </summary>
    const int Frames = 240;
    /// <summary>
    /// About 16.7 ms; slower frames count as too late.
    /// </summary>
    const double Budget = 1000 / 60.0;

    public static void Run(bool quick)
    {
        using var window = new GameWindow(NullLogger.Instance).Open("Faces benchmark");
        // The first run compiles the code.
        for (int i = 0; i < (quick ? 2 : 5); i++) Measure(window);
    }

    static void Measure(GameWindow window)
    {
        using var host = new HeadlessStage();
        var visitor = new Visitor();
        ZorvantaGame.Start(host.Stage, new GameSettings
        {
            FirstScene = "Gallery",
            DataFolder = Path.Combine(Path.GetTempPath(), "faces-benchmark"),
        }, visitor);
        host.Run(2);
        // Services is null until the game has started the visitor, so this must follow Start and
        // the first run.
        visitor.Services!.Get<Gallery>().Show("Portraits, list", visitor.Services);
        host.Run(1);
        window.ShowAtOnce(host.Stage);

        // The range tells the long list from other scroll views. Single throws unless exactly one
        // matches.
        var list = host.Stage.Root.GetInTree<ScrollGridsView>().Single(list => list.View.Range > 5000).View;
        // Both passes take the same path, so the second meets faces that the first has already
        // shown.
        Scroll("new faces");
        Scroll("known faces");
        visitor.Services.Get<Gallery>().Show("Avatar editor", visitor.Services);
        host.Run(2);
        window.ShowAtOnce(host.Stage);
        OpenCategories(host.Stage.Root.GetInTree<AvatarometerView>().Single());

        // From the press to the second picture, in which all pieces are there.
        void OpenCategories(AvatarometerView editor)
        {
            var types =
                from category in AvatarConfiguration.Categories where category.Products.Count > 0 select category.Type;
            // Order opens all categories, one after the other, before it sorts their times.
            double[] times = [.. types.Select(Open).Order()];
            Console.WriteLine(
                $"a category of the avatar editor: median {times[times.Length / 2]:F0} ms, at most {times[^1]:F0} ms");

            double Open(string type)
            {
                long start = Stopwatch.GetTimestamp();
                editor.SelectCategory(type);
                for (int frame = 0; frame < 2; frame++)
                {
                    host.Run(Stage.FixedStep);
                    window.ShowAtOnce(host.Stage);
                }
                return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
        }

        void Scroll(string name)
        {
            double[] times = new double[Frames];
            for (int frame = 0; frame < Frames; frame++)
            {
                long start = Stopwatch.GetTimestamp();
                // Frame 0 is at the start, frame 120 in the middle and frame 239 just short of the
                // end.
                list.Jump(list.Range * frame / Frames);
                host.Run(Stage.FixedStep);
                window.ShowAtOnce(host.Stage);
                times[frame] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            // Sorting turns positions into percentiles: 240 * 99 / 100 is index 237, with two
            // times after it.
            Array.Sort(times);
            Console.WriteLine(
                $"{name}: median {times[Frames / 2]:F1} ms, 99 % under {times[Frames * 99 / 100]:F1} ms, "
                + $"{times.Count(time => time > Budget)} of {Frames} frames too late");
        }
    }

    sealed class Visitor : Subsystem
    {
        public Injector? Services { get; private set; }

        public override void Start(Injector services) => Services = services;
    }
}
