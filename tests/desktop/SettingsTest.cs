using Microsoft.Extensions.Logging.Abstractions;
using Zorvanta.Desktop.Window;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Desktop.Tests;

public sealed class SettingsTest
{
    [Theory]
    [InlineData("“zone”", "--zone", "snooker")]
    [InlineData("“language”", "--language", "Klingon")]
    [InlineData("“server”", "--server", "example.org:many")]
    [InlineData("“touch”", "--touch=perhaps")]
    [InlineData("“store-page”", "--store-page", "games.test/zorvanta")]
    [InlineData("“sound”", "--sound", "off")]
    [InlineData("“ba8”", "ba8")]
    public void AWrongSettingIsNamed(string named, params string[] arguments) =>
        Assert.Contains(named, Assert.Throws<StartException>(() => Settings.Read(arguments)).Message);

    [Fact]
    public void AFolderThatCantBeCreatedIsNamed()
    {
        string underAFile = Path.Combine(typeof(SettingsTest).Assembly.Location, "data");
        Assert.Contains(underAFile, Assert.Throws<StartException>(() => Settings.Read(["--data", underAFile])).Message);
    }

    [Theory]
    [InlineData("fr", "Le réglage «\u00A0zone\u00A0» peut être car, ba8, ba9, mais pas «\u00A0snooker\u00A0».")]
    [InlineData("Portuguese", "O ajuste “zone” pode ser car, ba8, ba9, mas não “snooker”.")]
    public void ErrorsAreReportedInTheChosenLanguage(string language, string text)
    {
        string[] arguments = ["--zone", "snooker", "--language", language];
        var error = Assert.Throws<StartException>(() => Settings.Read(arguments));
        Assert.Equal(text, Notice.Explain(error, Settings.LanguageOf(arguments), reports: ""));
        Trans.Localizer.Language = LanguageType.ENGLISH;
    }

    [Fact]
    public void TheCommandLineOverridesTheFile()
    {
        var settings = Settings.Read(["--zone", "ba9", "--server=example.org:1234"]);
        Assert.Equal(("ba9", "example.org", 1234), (settings.Zone, settings.ServerName, settings.ServerPort));
    }

    [Fact]
    public void WithoutAZoneTheGamePlayedLastBegins()
    {
        string folder = Directory.CreateTempSubdirectory("settings").FullName;
        Assert.Equal("car", Settings.Read(["--data", folder]).Zone);
        LastGame.Keep(folder, "ba9", new(NullLogger.Instance));
        Assert.Equal("ba9", Settings.Read(["--data", folder]).Zone);
        Assert.Equal("ba8", Settings.Read(["--data", folder, "--zone", "ba8"]).Zone);
        LastGame.Keep(folder, "snooker", new(NullLogger.Instance));
        Assert.Equal("car", Settings.Read(["--data", folder]).Zone);
        Directory.Delete(folder, recursive: true);
    }
}
