using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Zorvanta.Headless;

/// <summary>Runs one of our programs as a process of its own. Disposing it ends the process.</summary>
public sealed class RunningProgram : IDisposable
{
    const int SIGTERM = 15;

    readonly Process process;
    readonly Timer timeout;

    /// <param name="environment">Environment variables that differ from those of the test; null removes one.</param>
    public RunningProgram(string library, string[] arguments, params (string Name, string? Value)[] environment)
    {
        var start = new ProcessStartInfo("dotnet", [Path.Combine(AppContext.BaseDirectory, library), .. arguments])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
        };
        foreach (var (name, value) in environment) start.Environment[name] = value;
        process = Process.Start(start)!;
        timeout = new(_ => process.Kill(), null, TimeSpan.FromMinutes(2), Timeout.InfiniteTimeSpan);
    }

    /// <summary>The program's output.</summary>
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

    /// <summary>
    /// Asks the program to end, as the system does when it shuts down. Windows has no such signal, so the program is killed
    /// there.
    /// </summary>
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
        timeout.Dispose();
        if (!process.HasExited) process.Kill();
        process.Dispose();
    }

    [DllImport("libc", EntryPoint = "kill")]
    static extern int Signal(int process, int signal);
}
