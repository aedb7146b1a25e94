using Zorvanta.Engine.Localization;
using Zorvanta.Engine.Resources;

namespace Zorvanta.Game.Ui;

/// <summary>
/// The game's texts in the current language. Each call looks the text up again, so don't keep it when the language may change.
/// For texts with a fixed key, the build generates accessors from assets/texts.tsv.
/// </summary>
public static partial class Trans
{
    const string Platform = "Core";
    const string Billiards = "Game";

    // A game runs on one thread. Tests run several at once, and each has its own language.
    [ThreadStatic]
    static Localizer? localizer;

    /// <summary>
    /// Belongs to the current thread. A game that is started on one thread and runs on another must take its localizer along.
    /// </summary>
    public static Localizer Localizer
    {
        get => localizer ??= Load();
        set => localizer = value;
    }

    /// <summary>The text of a key such as "Buttons/PLAY"; "" when there is none.</summary>
    public static string Get(string key) => Limits.FillIn(Localizer.Get(Platform, key));

    /// <summary>The text of a key, or the key itself where there is no text.</summary>
    public static string GetOrRaw(string key) => Get(key) is { Length: > 0 } text ? text : key;

    /// <summary>The billiards game's own text of a key; "" when there is none.</summary>
    public static string GameGet(string key) => Limits.FillIn(Localizer.Get(Billiards, key));

    /// <summary>
    /// Returns the singular or plural form of a phrase such as "%count% coin|%count% coins", with the number filled in.
    /// </summary>
    public static string Count(string phrase, long count)
    {
        string[] forms = phrase.Split('|');
        return Vars(MyUtils.IsSingular(count) ? forms[0] : forms[^1], ("count", MyUtils.NumberToPoints(count)));
    }

    /// <summary>Replaces each name between percent signs by its value, in the given order.</summary>
    public static string Vars(string phrase, params ReadOnlySpan<(string Name, string Value)> words)
    {
        foreach (var (name, value) in words) phrase = phrase.Replace($"%{name}%", value);
        return phrase;
    }

    /// <summary>The title of a game kind.</summary>
    public static string GameTitle(string zone) => zone switch
    {
        "ba8" => Games.POOL_8_BALL_TITLE,
        "ba9" => Games.POOL_9_BALL_TITLE,
        "car" => Games.CARAMBOLE_TITLE,
        _ => "Zorvanta",
    };

    /// <summary>The text of a quick-chat phrase such as "set_0_1".</summary>
    public static string GetPhrase(string name) => Get("Phrases/" + name);

    static Localizer Load()
    {
        using var table = FolderAssets.BesideProgram.Open("texts.tsv")
            ?? throw new FileNotFoundException("The table of texts is missing: assets/texts.tsv");
        return new Localizer(new StreamReader(table));
    }
}
