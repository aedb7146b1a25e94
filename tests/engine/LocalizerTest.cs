using Zorvanta.Engine.Localization;

namespace Zorvanta.Engine.Tests;

public sealed class LocalizerTest
{
    const string Table = "source\tkey\tEnglish\tFrench\nCore\tHome/PLAY\tPlay\tJouer\nGame\tHome/PLAY\tPlay\\nnow\tAu jeu\n";

    readonly Localizer localizer = new(new StringReader(Table));

    [Fact]
    public void ATextComesFromTheFirstSourceOrTheNamedOneInTheCurrentLanguage()
    {
        Assert.Equal("Play", localizer.Get("Home/PLAY"));
        Assert.Equal("Play\nnow", localizer.Get("Game", "Home/PLAY"));
        Assert.Equal("", localizer.Get("Home/SHOP"));

        localizer.Language = "French";
        Assert.Equal("Jouer", localizer.Get("Home/PLAY"));

        localizer.Language = Localizer.Keys;
        Assert.Equal("Home/PLAY", localizer.Get("Home/PLAY"));
        Assert.Equal("", localizer.Get("Home/SHOP"));
    }

    [Fact]
    public void SettingTheSameLanguageAgainAlsoRaisesTheEvent()
    {
        int events = 0;
        localizer.Localized += () => events++;
        localizer.Language = localizer.Language;
        Assert.Equal(1, events);
        Assert.Throws<ArgumentException>(() => localizer.Language = "Klingon");
        Assert.Equal("English", localizer.Language);
    }

    [Theory]
    [InlineData("")]
    [InlineData("no table")]
    [InlineData(Table + "Core\tHome/SHOP\tShop\n")]
    [InlineData(Table + "Core\tHome/PLAY\tPlay\tJouer\n")]
    public void ATableWithAFaultIsRefused(string table) =>
        Assert.Throws<InvalidDataException>(() => new Localizer(new StringReader(table)));
}
