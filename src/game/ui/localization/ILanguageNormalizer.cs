namespace Zorvanta.Game.Ui;

/// <summary>
/// Turns what a device, a server or a player calls a language ("Spanish", "es", "es-MX") into one of the game's languages;
/// English stands for every other one.
/// </summary>
public interface ILanguageNormalizer
{
    /// <summary>The language's name, such as "Spanish".</summary>
    string TranslateToEngineLanguage(string? language);

    /// <summary>The language's locale, such as "es".</summary>
    string TranslateToLocale(string? language);
}
