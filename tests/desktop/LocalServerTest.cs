using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Headless;

namespace Zorvanta.Desktop.Tests;

public sealed class LocalServerTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("zorvanta").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void DamagedDataAreKeptAsideAndThePlayerHearsOfItOnce()
    {
        using (var sound = Start()) Assert.Null(sound.Trouble);
        File.WriteAllText(Path.Combine(folder, "server", "server.db"), "x");
        using (var renewed = Start()) Assert.Contains("server.db.damaged", renewed.Trouble!());
        using var next = Start();
        Assert.Null(next.Trouble);
    }

    [Theory]
    [InlineData("server.lock")]
    [InlineData("server.db")]
    public void AFileThatAnotherProgramHasOpenIsWaitedFor(string file)
    {
        Start().Dispose();
        using var server = OtherProgram.HoldForAMoment(Path.Combine(folder, "server", file), Start);
        Assert.Null(server.Trouble);
    }

    LocalServer Start() => new(folder, TimeProvider.System, NullLogger.Instance);
}
