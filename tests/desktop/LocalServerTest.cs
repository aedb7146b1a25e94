using Microsoft.Extensions.Logging.Abstractions;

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

    LocalServer Start() => new(folder, TimeProvider.System, NullLogger.Instance);
}
