using System.Diagnostics;
using System.Globalization;
using System.Net;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Contract.Match;
using Zorvanta.Server;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Runs five thousand matches on one server, which simulates every shot. Measures how long a shot takes from one player to the
/// other, how long a log-in takes, and what would limit the number of matches. The players run in a process of their own and
/// connect over TCP.
/// </summary>
static class MatchesBenchmark
{
    const int Matches = 5000;

    /// <summary>A delay that nobody notices, in milliseconds.</summary>
    const double Unnoticed = 50;

    /// <summary>The number of threads that simulate the shots.</summary>
    const int Tables = 2;

    public static void Run(bool isQuick)
    {
        string folder = Directory.CreateTempSubdirectory("matches").FullName;
        try
        {
            using var server = new GameServer(folder, TimeProvider.System, NullLogger.Instance);
            if (isQuick) Run(server, Matches / 5, seconds: 10);
            else Run(server, Matches, seconds: 60);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    static void Run(GameServer server, int matches, int seconds)
    {
        int port = server.Listen(IPAddress.Loopback, 0);
        using var crowd = Process.Start(new ProcessStartInfo(
            Environment.ProcessPath!, [MatchCrowd.Command, $"{port}", $"{seconds}"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        for (int number = 0; number <= 2 * matches; number++)
        {
            var account = server.Accounts.Create($"Player{number}")!;
            server.Coins.Change(account.Id, VenueConfiguration.Standard[0].Bet, "benchmark");
            crowd.StandardInput.WriteLine(server.Accounts.IssueToken(account));
        }
        // The input stays open. It closes when this program ends, for whatever reason, and then the players end, too.
        crowd.StandardInput.WriteLine();

        var ready = crowd.StandardOutput.ReadLineAsync();
        Turn(server, () => ready.IsCompleted);
        int running = server.Matches.Count;
        var (started, turnsBefore, allBefore) = (Stopwatch.GetTimestamp(), ThreadTime.Milliseconds, Used());
        var measured = crowd.StandardOutput.ReadLineAsync();
        Turn(server, () => measured.IsCompleted);
        double span = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        double turns = (ThreadTime.Milliseconds - turnsBefore) / span, all = (Used() - allBefore) / span;
        if (measured.Result is not { } line)
        {
            Console.WriteLine($"matches: {running} running, but nothing measured; this machine is too busy");
            return;
        }
        double[] result = [.. line.Split().Select(number => double.Parse(number, CultureInfo.InvariantCulture))];
        var (latest, shots, median, longest, alone, among) = (result[0], result[1], result[2], result[3], result[4], result[5]);
        Console.WriteLine($"matches: {running} running, 99 % of actions arrive within {latest:F1} ms");
        Console.WriteLine($"{shots} shots, median {median:F1} ms, longest {longest:F1} ms");
        Console.WriteLine($"a newcomer is at the lobby after {among:F1} ms, alone after {alone:F1} ms");

        double tables = shots * MeasureShot() / span / Tables;
        Console.WriteLine($"the server's turns take {turns:P0} of a processor, the shots {tables:P0} of two, all together {all:F1}");
        var (load, first) = new[]
        {
            (turns, "the turns"), (tables, "the shots"), (all / Environment.ProcessorCount, "the machine's processors"),
        }.Max();
        bool holds = running >= matches && latest <= Unnoticed && among <= alone + Unnoticed;
        Console.WriteLine(
            $"{(holds ? "All is well" : "TOO SLOW")}; when more come, {first} give way first, at some {running / load:N0} matches");
    }

    static double Used() => Process.GetCurrentProcess().TotalProcessorTime.TotalMilliseconds;

    static void Turn(GameServer server, Func<bool> isOver)
    {
        while (!isOver())
        {
            server.Advance();
            if (!server.IsBehind) Thread.Sleep(2);
        }
    }

    /// <summary>Returns the processor time that the server needs to simulate a shot, in milliseconds.</summary>
    static double MeasureShot()
    {
        double before = ThreadTime.Milliseconds;
        int shots = MatchCrowd.Write(0).Length;
        return (ThreadTime.Milliseconds - before) / shots;
    }
}
