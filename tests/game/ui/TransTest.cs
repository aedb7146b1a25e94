/*
 * Checks how texts are looked up in the current language, what a missing key gives, and how
 * placeholders and language names are treated. The language outlives the test object, so the
 * constructor sets English before each test, and the test that changes it sets it back.
 */
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Ui;

public sealed class TransTest
{
    // Each thread has a language, and an earlier test may have changed this one's.
    public TransTest() => Trans.Localizer.Language = LanguageType.ENGLISH;

    [Fact]
    public void TextsFollowTheLanguage()
    {
        Assert.Equal("Play", Trans.Buttons.PLAY);
        Trans.Localizer.Language = LanguageNormalizer.TranslateToEngineLanguage("es-MX");
        Assert.Equal("Jugar", Trans.Buttons.PLAY);
        Assert.Equal("¡Buena partida!", TransGame.Match.I_have_won);
        Trans.Localizer.Language = LanguageType.ENGLISH;
    }

    [Fact]
    public void AKeyWithoutTextIsEmptyUnlessTheCallerWantsToShowIt()
    {
        Assert.Equal("", Trans.Get("Tips/TIP_1000"));
        Assert.Equal("Tips/TIP_1000", Trans.GetOrRaw("Tips/TIP_1000"));
        Assert.Equal("", Trans.GameGet("Chat/TYPE_HERE"));
        Assert.Equal("unheard-of", TransHelper.TransDesign("unheard-of"));
    }

    [Fact]
    public void PlaceholdersAreReplacedInTheOrderGiven()
    {
        // A placeholder for which no value is given stays as it is.
        Assert.Equal("1 and 2, %c%", Trans.Vars("%a% and %b%, %c%", ("a", "1"), ("b", "2")));
        // Each pair works on the result of the one before: %a% becomes %b%, which the second pair
        // turns into 2.
        Assert.Equal("2", Trans.Vars("%a%", ("a", "%b%"), ("b", "2")));
    }

    /// <summary>
    /// Full names, two-letter codes and codes with a region are understood. What isn't recognised
    /// falls back to English, including "spanish" in small letters, an empty string and null.
    /// </summary>
    [Theory]
    [InlineData("Portuguese", "Portuguese", "pt")]
    [InlineData("FR", "French", "fr")]
    [InlineData("pt-BR", "Portuguese", "pt")]
    [InlineData("spanish", "English", "en")]
    [InlineData("de", "English", "en")]
    [InlineData("e", "English", "en")]
    [InlineData("", "English", "en")]
    [InlineData(null, "English", "en")]
    public void EveryLanguageIsMappedToOneOfTheGames(string? language, string name, string locale)
    {
        Assert.Equal(name, LanguageNormalizer.TranslateToEngineLanguage(language));
        Assert.Equal(locale, LanguageNormalizer.TranslateToLocale(language));
    }
}
