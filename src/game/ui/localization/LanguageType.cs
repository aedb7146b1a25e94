namespace Zorvanta.Game.Ui;

/// <summary>The languages of the game, by name and by locale.</summary>
public static class LanguageType
{
    public const string ENGLISH = "English";
    public const string SPANISH = "Spanish";
    public const string FRENCH = "French";
    public const string PORTUGUESE = "Portuguese";

    public const string EN = "en";
    public const string ES = "es";
    public const string FR = "fr";
    public const string PT = "pt";
}
