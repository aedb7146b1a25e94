/*
 * Checks the real table of texts in the source tree. One test collects the faults of all rows, so
 * that a translator sees them together. The other compares the accessor files with the keys of the
 * table; if one differs, it writes the file anew and still fails, because the running build
 * contains the old one.
 */
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>What a translator can get wrong in assets/texts.tsv, and whether the code still knows every text.</summary>
public partial class TextsTest
{
    /// <summary>
    /// Folder gives the place of this source file as it was at compile time, three levels below the
    /// root. The tests therefore need the source tree at that same path.
    /// </summary>
    static readonly string Root = Path.GetFullPath(Path.Combine(Folder(), "../../.."));
    static readonly string[][] Rows = [.. File.ReadLines(Path.Combine(Root, "assets/texts.tsv")).Skip(1).Select(line => line.Split('\t'))];

    [Fact]
    public void EveryTextIsWholeInEveryLanguage() =>
        Assert.Empty(from row in Rows from fault in Faults(row[2..]) select $"{row[0]} {row[1]}: {fault}");

    [Theory]
    [InlineData("Trans", "Get", "Core", "Trans.Keys.cs")]
    [InlineData("TransGame", "Trans.GameGet", "Game", "TransGame.cs")]
    public void AccessorsFollowTheTable(string type, string call, string source, string file)
    {
        // The titles of the game modes are asked for by the mode's name.
        var keys = Rows.Where(row => row[0] == source && !row[1].StartsWith("Limbo/title_")).Select(row => row[1]);
        string path = Path.Combine(Root, "src/game/ui/localization", file);
        string expected = Accessors.Source(type, call, keys);
        // The comparison is exact, line ends included.
        if (File.ReadAllText(path) == expected) return;

        File.WriteAllText(path, expected);
        Assert.Fail($"{file} did not follow the table of texts. It is written anew: build and test again.");
    }

    static IEnumerable<string> Faults(string[] texts)
    {
        // Stops at this fault, since the checks below rely on Spanish at index 1 and French at
        // index 2.
        if (texts.Length != 4 || texts.Any(string.IsNullOrEmpty))
        {
            yield return "a language is missing";
            yield break;
        }
        if (texts.Any(text => text != text.Trim())) yield return "blanks around the text";
        if (texts.Select(Placeholders).Distinct().Count() != 1) yield return "the placeholders differ";
        if (Unopened('?', '¿') || Unopened('!', '¡')) yield return "the Spanish sentence has no opening mark";
        if (BreakableSpace().IsMatch(texts[2])) yield return "a French mark can start a line: it needs a non-breaking space";

        bool Unopened(char closing, char opening) => texts[1].Count(c => c == closing) != texts[1].Count(c => c == opening);
    }

    /// <summary>
    /// Sorted and without repeats, so languages may order and repeat placeholders as they like:
    /// "%b% %a% %b%" gives "%a% %b%".
    /// </summary>
    static string Placeholders(string text) =>
        string.Join(' ', Placeholder().Matches(text).Select(match => match.Value).Distinct().Order(StringComparer.Ordinal));

    static string Folder([CallerFilePath] string file = "") => Path.GetDirectoryName(file)!;

    /// <summary>
    /// The group is optional, so a lone percent sign matches too and must stand in all four
    /// languages or in none.
    /// </summary>
    [GeneratedRegex(@"%(\w+%)?")]
    private static partial Regex Placeholder();

    [GeneratedRegex(@" [!?;:»]|« ")]
    private static partial Regex BreakableSpace();
}
