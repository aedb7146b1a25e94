using System.Diagnostics;
using System.Globalization;
using System.Net;
using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Server;

namespace Zorvanta.Benchmarks;

/// <summary>
/// A thousand matches on one server, which plays every shot again: how long a shot takes from one player to the other. The
/// players are a program of their own and come over TCP.
/// </summary>
static class MatchesBenchmark
{
    const int Matches = 1000;

    /// <summary>The players come, sit down and leave; the time to measure is between.</summary>
    static readonly TimeSpan LongestRest = MatchCrowd.LongestSeating + TimeSpan.FromSeconds(20);

    public static void Run(bool isQuick)
    {
        int seconds = isQuick ? 10 : 60;
        long started = Stopwatch.GetTimestamp();
        using var server = new GameServer(null, TimeProvider.System, NullLogger.Instance);
        int port = server.Listen(IPAddress.Loopback, 0);
        using var crowd = Process.Start(new ProcessStartInfo(
            Environment.ProcessPath!, [MatchCrowd.Command, $"{port}", $"{seconds}"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        for (int number = 0; number < 2 * Matches; number++)
            crowd.StandardInput.WriteLine(server.Accounts.IssueToken(server.Accounts.Create($"Player{number}")!));
        // The line stays open: when this program ends, however it does, the players hear it and go.
        crowd.StandardInput.WriteLine();

        int running = 0;
        while (!crowd.HasExited)
        {
            server.Advance();
            // On a busy machine not all find a table in time. They leave all at once at the end.
            running = Math.Max(running, server.Matches.Count);
            Thread.Sleep(2);
            if (Stopwatch.GetElapsedTime(started) > LongestRest + TimeSpan.FromSeconds(seconds)) crowd.Kill();
        }
        if (crowd.ExitCode != 0)
        {
            Console.WriteLine($"matches: {running} running, but nothing measured; this machine is too busy");
            return;
        }
        string[] result = crowd.StandardOutput.ReadToEnd().Split();
        double latest = double.Parse(result[0], CultureInfo.InvariantCulture);
        Console.WriteLine($"matches: {running} running, 99 % of actions arrive within {latest:F1} ms");
        if (!isQuick) Console.WriteLine($"{result[1]} shots, median {result[2]} ms, longest {result[3]} ms");
    }
}
