using Zorvanta.Desktop.Window;

namespace Zorvanta.Desktop.Tests;

public sealed class NoticeTest : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("notice").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void AnUnexpectedErrorIsWrittenToAFile()
    {
        string report = Path.Combine(folder, "last-error.txt");
        Assert.Contains(report, Notice.Explain(new InvalidOperationException("Odd"), "en", folder));
        Assert.Contains("InvalidOperationException: Odd", File.ReadAllText(report));
        Assert.Contains("InvalidOperationException: Worse",
            Notice.Explain(new InvalidOperationException("Worse"), "en", Path.Combine(report, "no folder")));
    }
}
