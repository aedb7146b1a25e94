/*
 * Runs a Node.js client against a real listening port and lets it meet our own client in a room
 * for two. Install fetches its packages or skips the test, and Start launches a program whose
 * output lines are collected in a queue. The script prints what it experiences, and the test
 * compares that transcript with the expected one, then checks what our client heard from the other
 * side.
 */
using System.Collections.Concurrent;
using System.ComponentModel;
using System.Diagnostics;
using System.Net;

namespace Zorvanta.Server.Tests;

/// <summary>
/// Plays with a client of another maker, to show that the server follows the protocol and doesn't just agree with our own client.
/// </summary>
public sealed class IndependentClientTest
{
    static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "independent");

    [Fact]
    public void AnotherMakersClientPlaysWithOurs()
    {
        Install();
        using var table = new Table();
        int port = table.Server.Listen(IPAddress.Loopback, 0);
        var room = table.Server.Rooms.Create("meeting", capacity: 2, isOpen: true);
        room.SetVariables(new() { ["v"] = "Passport" });
        var ours = table.Login();
        table.Server.Rooms.Join(table.Server.Sessions.Single(), room);
        table.Until(() => ours.Heard.Contains("joined meeting"));

        var said = new ConcurrentQueue<string>();
        using var theirs = Start("node", $"client.js {port}", said);
        // An early exit of the script also ends the wait, so that its output shows up in the
        // comparison below.
        table.Until(() => theirs.HasExited || ours.Heard.Any(line => line.EndsWith("entered meeting")));
        // In UTF-8 this letter takes two bytes, so 5000 characters are 10,000 bytes. The script
        // must still report a length of 5000.
        string text = new('é', 5000);
        ours.Client.SendObject(new() { ["x"] = 127.0, ["text"] = text });
        table.Until(() => theirs.HasExited);
        // HasExited can be true while output is still on its way. This call also waits until both
        // redirected streams have ended.
        theirs.WaitForExit();

        Assert.Equal(
            [
                "connected true",
                "login true",
                "response Dtx \"2026-01-01T00:00:00Z\"",
                "variables Guest#2 D",
                "joined meeting Passport 2",
                "heard false 127 5000",
                "lag measured",
                "logged out",
                "lost manual",
            ],
            said);
        Assert.Contains("Guest#2: {\"x\":63.5}", ours.Heard);
        Assert.Contains("Guest#2 left meeting", ours.Heard);
    }

    static void Install()
    {
        var said = new ConcurrentQueue<string>();
        try
        {
            string npm = OperatingSystem.IsWindows() ? "npm.cmd" : "npm";
            using var install = Start(npm, "ci --no-audit --no-fund", said);
            install.WaitForExit();
            if (install.ExitCode != 0) Assert.Skip($"The other client could not be installed: {string.Join(' ', said)}");
        }
        catch (Win32Exception)
        {
            // Process.Start throws this exception if the program can't be found.
            Assert.Skip("The other client needs Node.js, which this machine does not have.");
        }
    }

    static Process Start(string program, string arguments, ConcurrentQueue<string> said)
    {
        var process = new Process
        {
            StartInfo = new(program, arguments)
            {
                WorkingDirectory = Folder,
                RedirectStandardOutput = true,
                RedirectStandardError = true,
            },
        };
        // Both streams feed one queue from background threads, hence the concurrent queue. A null
        // line only marks the end of a stream.
        DataReceivedEventHandler listen = (_, line) =>
        {
            if (line.Data != null) said.Enqueue(line.Data);
        };
        process.OutputDataReceived += listen;
        process.ErrorDataReceived += listen;
        process.Start();
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        return process;
    }
}
