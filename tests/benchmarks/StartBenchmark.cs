using System.Diagnostics;
using System.Runtime.InteropServices;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Measures how long a player waits for the first picture, and for the lobby, which then fades in. Starts the published program,
/// or the one that was built with this benchmark if none is published.
/// </summary>
static class StartBenchmark
{
    static readonly TimeSpan Timeout = TimeSpan.FromMinutes(1);

    public static void Run(bool quick)
    {
        string program = FindProgram();
        Console.WriteLine($"{program}, made {File.GetLastWriteTime(program):g}");
        var (first, later) = (new List<Start>(), new List<Start>());
        for (int i = 0; i < (quick ? 3 : 9); i++)
        {
            string folder = Directory.CreateTempSubdirectory("start-benchmark").FullName;
            first.Add(Measure(program, folder));
            later.Add(Measure(program, folder));
            Directory.Delete(folder, recursive: true);
        }
        Report("new player", first);
        Report("player who comes back", later);
    }

    static string FindProgram()
    {
        string file = OperatingSystem.IsWindows() ? "Zorvanta.exe" : "Zorvanta";
        string artifacts = Path.GetFullPath(Path.Combine(AppContext.BaseDirectory, "../../.."));
        string[] places =
            [$"publish/Zorvanta.Desktop/release_{RuntimeInformation.RuntimeIdentifier}", "bin/Zorvanta.Desktop/release"];
        return places.Select(place => Path.Combine(artifacts, place)).Where(Directory.Exists)
            .SelectMany(place => Directory.EnumerateFiles(place, file, SearchOption.AllDirectories)).First();
    }

    static Start Measure(string program, string folder)
    {
        long began = Stopwatch.GetTimestamp();
        using var game = Process.Start(new ProcessStartInfo(program, ["--data", folder]) { RedirectStandardOutput = true })!;
        using var limit = new CancellationTokenSource(Timeout);
        using var end = limit.Token.Register(game.Kill);
        try
        {
            double picture = WaitFor("The first picture");
            double lobby = WaitFor(LobbyScenes.Home);
            // Leaves the game time to save what it stores about the player.
            Thread.Sleep(TimeSpan.FromSeconds(2));
            return new(picture, lobby);
        }
        finally
        {
            game.Kill();
            game.WaitForExit();
        }

        // Reads the time from the program's log.
        double WaitFor(string what)
        {
            while (game.StandardOutput.ReadLine() is { } line)
                if (line.Contains($"{what} is on the screen")) return Stopwatch.GetElapsedTime(began).TotalSeconds;
            throw new InvalidOperationException($"{what} was never on the screen.");
        }
    }

    static void Report(string player, List<Start> starts) => Console.WriteLine(
        $"{player}: first picture {Summary(starts.Select(start => start.Picture))}, "
        + $"lobby {Summary(starts.Select(start => start.Lobby))}");

    static string Summary(IEnumerable<double> seconds)
    {
        double[] sorted = [.. seconds.Order()];
        return $"{sorted[0]:F2} s (median {sorted[sorted.Length / 2]:F2})";
    }

    readonly record struct Start(double Picture, double Lobby);
}
