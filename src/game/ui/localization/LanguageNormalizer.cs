namespace Zorvanta.Game.Ui;

public sealed class LanguageNormalizer : ILanguageNormalizer
{
    static readonly (string Name, string Locale)[] Languages =
    [
        (LanguageType.ENGLISH, LanguageType.EN),
        (LanguageType.SPANISH, LanguageType.ES),
        (LanguageType.FRENCH, LanguageType.FR),
        (LanguageType.PORTUGUESE, LanguageType.PT),
    ];

    public string TranslateToEngineLanguage(string? language) => Find(language).Name;

    public string TranslateToLocale(string? language) => Find(language).Locale;

    static (string Name, string Locale) Find(string? language)
    {
        foreach (var known in Languages)
            if (known.Name == language) return known;
        foreach (var known in Languages)
            if (language != null && language.StartsWith(known.Locale, StringComparison.OrdinalIgnoreCase)) return known;
        return Languages[0];
    }
}
