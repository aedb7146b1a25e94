namespace Zorvanta.Game.Ui;

/// <summary>
/// Converts the name or code of a language, such as "Spanish", "es" or "es-MX", to one of the game's languages. All others become
/// English.
/// </summary>
public static class LanguageNormalizer
{
    static readonly (string Name, string Locale)[] Languages =
    [
        (LanguageType.ENGLISH, LanguageType.EN),
        (LanguageType.SPANISH, LanguageType.ES),
        (LanguageType.FRENCH, LanguageType.FR),
        (LanguageType.PORTUGUESE, LanguageType.PT),
    ];

    /// <summary>The language's name, such as "Spanish".</summary>
    public static string TranslateToEngineLanguage(string? language) => Find(language).Name;

    /// <summary>The language's locale, such as "es".</summary>
    public static string TranslateToLocale(string? language) => Find(language).Locale;

    static (string Name, string Locale) Find(string? language)
    {
        foreach (var known in Languages)
            if (known.Name == language) return known;
        foreach (var known in Languages)
            if (language != null && language.StartsWith(known.Locale, StringComparison.OrdinalIgnoreCase)) return known;
        return Languages[0];
    }
}
