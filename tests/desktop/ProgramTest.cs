using Zorvanta.Headless;

namespace Zorvanta.Desktop.Tests;

/// <summary>Runs the program itself, as a player does, but without a real screen.</summary>
public sealed class ProgramTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void ItShowsTheLobbyAndEndsWithItsDataClosed()
    {
        using var game = new RunningProgram("Zorvanta.dll", ["--data", folder],
            ("SDL_VIDEO_DRIVER", "dummy"), ("SDL_AUDIO_DRIVER", "dummy"), ("XDG_DATA_HOME", folder));
        game.WaitToSay("Home is on the screen");
        int exitCode = game.Terminate();

        Assert.DoesNotContain("fail:", game.Log);
        if (OperatingSystem.IsWindows()) return;
        Assert.Equal(0, exitCode);
        Assert.False(File.Exists(Path.Combine(folder, "server", "server.db-wal")));
    }
}
