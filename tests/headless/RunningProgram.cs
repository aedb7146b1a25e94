using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Zorvanta.Headless;

/// <summary>One of our programs, as whoever starts it sees it. It doesn't outlive its test.</summary>
public sealed class RunningProgram : IDisposable
{
    const int SIGTERM = 15;

    readonly Process process;
    readonly Timer patience;

    /// <param name="environment">What isn't as it is for the tests; null for what isn't there at all.</param>
    public RunningProgram(string library, string[] arguments, params (string Name, string? Value)[] environment)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, library), .. arguments])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };
        foreach (var (name, value) in environment) start.Environment[name] = value;
        process = Process.Start(start)!;
        patience = new(_ => process.Kill(), null, TimeSpan.FromMinutes(2), Timeout.InfiniteTimeSpan);
    }

    /// <summary>What it has said.</summary>
    public string Log { get; private set; } = "";

    public void Type(string line) => process.StandardInput.WriteLine(line);

    public void WaitToSay(string text)
    {
        while (!Log.Contains(text))
        {
            string line = process.StandardOutput.ReadLine()
                ?? throw new InvalidOperationException($"It ended before it said \"{text}\":\n{Log}");
            Log += line + "\n";
        }
    }

    /// <summary>Asks it to end, as a system does that shuts down. Windows has no such signal.</summary>
    /// <returns>The exit code.</returns>
    public int Terminate()
    {
        if (OperatingSystem.IsWindows()) process.Kill();
        else _ = Signal(process.Id, SIGTERM);
        Log += process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode;
    }

    public void Dispose()
    {
        patience.Dispose();
        if (!process.HasExited) process.Kill();
        process.Dispose();
    }

    [DllImport("libc", EntryPoint = "kill")]
    static extern int Signal(int process, int signal);
}
