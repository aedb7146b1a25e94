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

    public static void Run(bool isQuick)
    {
        using var server = new GameServer(null, TimeProvider.System, NullLogger.Instance);
        int port = server.Listen(IPAddress.Loopback, 0);
        using var crowd = Process.Start(new ProcessStartInfo(
            Environment.ProcessPath!, [MatchCrowd.Command, $"{port}", isQuick ? "10" : "60"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        })!;
        for (int number = 0; number < 2 * Matches; number++)
            crowd.StandardInput.WriteLine(server.Accounts.IssueToken(server.Accounts.Create($"Player{number}")!));
        crowd.StandardInput.Close();

        int running = 0;
        while (!crowd.HasExited)
        {
            server.Advance();
            // They leave all at once at the end.
            if (server.Sessions.Count == 2 * Matches) running = server.Matches.Count;
            Thread.Sleep(2);
        }
        if (crowd.ExitCode != 0) throw new InvalidOperationException("The players could not play.");
        string[] result = crowd.StandardOutput.ReadToEnd().Split();
        double latest = double.Parse(result[0], CultureInfo.InvariantCulture);
        Console.WriteLine($"matches: {running} running, 99 % of actions arrive within {latest:F1} ms");
        if (!isQuick) Console.WriteLine($"{result[1]} shots, median {result[2]} ms, longest {result[3]} ms");
    }
}
