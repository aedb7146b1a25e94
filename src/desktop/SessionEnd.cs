using System.Runtime.Versioning;
using Microsoft.Win32;

namespace Zorvanta.Desktop;

/// <summary>
/// Quits the game when the player logs off from Windows or shuts it down. Windows ends the program as soon as it has handled that
/// event, so the event waits until the game has closed its data.
/// </summary>
[SupportedOSPlatform("windows")]
sealed class SessionEnd : IDisposable
{
    readonly ManualResetEventSlim hasClosed = new();
    readonly Action quit;

    public SessionEnd(Action quit)
    {
        this.quit = quit;
        SystemEvents.SessionEnded += End;
    }

    public void Dispose()
    {
        hasClosed.Set();
        SystemEvents.SessionEnded -= End;
    }

    void End(object sender, SessionEndedEventArgs end)
    {
        quit();
        hasClosed.Wait();
    }
}
