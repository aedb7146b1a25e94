namespace Zorvanta.Engine.Localization;

/// <summary>
/// The texts of the game in all languages. They come from a table with one text per line: source, key, and the text in each
/// language of the heading. The same key can occur in several sources with different texts.
/// </summary>
public sealed class Localizer
{
    /// <summary>A language that shows the keys, to find words on the screen that are not in the table.</summary>
    public const string Keys = "Keys";

    readonly Dictionary<string, Dictionary<string, string[]>> sources = [];
    readonly string[] languages;
    int current;

    public Localizer(TextReader table)
    {
        if (table.ReadLine()?.Split('\t') is not [_, _, _, ..] heading)
            throw new InvalidDataException("The table of texts begins with no heading: source, key and the languages.");
        languages = heading[2..];
        while (table.ReadLine() is { } line)
        {
            if (line.Split('\t') is not [var source, var key, .. var texts] || texts.Length != languages.Length)
            {
                throw new InvalidDataException(
                    $"A line of the table of texts needs a source, a key and {languages.Length} languages: {line}");
            }
            if (!sources.TryGetValue(source, out var entries)) sources[source] = entries = [];
            if (!entries.TryAdd(key, [.. texts.Select(text => text.Replace("\\n", "\n")), key]))
                throw new InvalidDataException($"The table of texts has {key} twice in the source {source}.");
        }
    }

    /// <summary>Raised when the language has been set, even to the same one. Views then update their texts.</summary>
    public event Action? Localized;

    public string Language
    {
        get => current < languages.Length ? languages[current] : Keys;
        set
        {
            int chosen = value == Keys ? languages.Length : Array.IndexOf(languages, value);
            if (chosen < 0) throw new ArgumentException($"There are no texts in the language \"{value}\".", nameof(value));
            current = chosen;
            Localized?.Invoke();
        }
    }

    /// <summary>The text for a key in the current language, from the first source that has it; "" if none has.</summary>
    public string Get(string key)
    {
        foreach (var entries in sources.Values)
            if (entries.TryGetValue(key, out string[]? texts)) return texts[current];
        return "";
    }

    /// <summary>The text for a key in one source.</summary>
    public string Get(string source, string key) =>
        sources.TryGetValue(source, out var entries) && entries.TryGetValue(key, out string[]? texts) ? texts[current] : "";
}
