/*
 * Checks the rows of the text table and turns them into C# source with one static member per
 * accepted row. Accessors drives the work: it splits a row at its tabs, collects complaints from
 * Faults, makes identifiers with Name and picks class and call with Accessor. Errors go to the
 * callback and do not stop the run, so one pass reports the faults of the whole table. Accepted
 * rows are grouped by class and category at the end.
 */
using System.Security;
using System.Text;
using System.Text.RegularExpressions;

namespace Zorvanta.Texts;

/// <summary>The table of the game's texts. Each row has a source, a key (category/name), and the text in each language.</summary>
static class TextTable
{
    static readonly string[] Languages = ["English", "Spanish", "French", "Portuguese"];
    static readonly string Heading = string.Join("\t", ["source", "key", .. Languages]);

    /// <summary>Separates the singular from the plural form. The accessor of such a text takes the number.</summary>
    const char FormSeparator = '|';

    const int LongestName = 50;
    static readonly Regex NotInNames = new("[-& /]");
    static readonly Regex Identifier = new(@"^[A-Za-z_]\w*$");
    /// <summary>
    /// Matches a whole %name%, or a lone percent sign as in "50 %".
    /// </summary>
    static readonly Regex Placeholder = new(@"%(\w+%)?");
    /// <summary>
    /// Only the ordinary space counts here; a non-breaking one does not match.
    /// </summary>
    static readonly Regex BreakableSpace = new(" [!?;:»]|« ");

    /// <summary>
    /// Generates the C# source of the accessors, one for each row. Errors are reported with their line number, from 1.
    /// </summary>
    public static string Accessors(IReadOnlyList<string> lines, Action<int, string> wrong)
    {
        if (lines.FirstOrDefault() != Heading) wrong(1, $"The heading must be: {Heading}");

        // Maps each generated name to the line that took it, since two equal members would not
        // compile.
        var taken = new Dictionary<string, int>();
        var accessors = new List<(string Type, string Category, string Source)>();
        for (int line = 2; line <= lines.Count; line++)
        {
            // Six is source, key and four languages, so it must change together with Languages.
            if (lines[line - 1].Split('\t') is not { Length: 6 } row)
            {
                wrong(line, $"A row needs a source, a key and {Languages.Length} languages, with tabs between them");
                continue;
            }
            // These faults do not skip the row; it still gets its accessor.
            foreach (string fault in Faults(row.Skip(2).ToArray())) wrong(line, $"{row[1]}: {fault}");

            string key = row[1];
            // The last slash splits: "a/b/c" gives category "a_b" and name "c". Without a slash
            // the category is empty, which Identifier rejects below.
            int slash = key.LastIndexOf('/');
            string category = Name(key.Substring(0, Math.Max(slash, 0)));
            string name = Name(key.Substring(slash + 1));
            if (Accessor(row[0]) is not var (type, call))
            {
                wrong(line, $"{key}: The source must be Core or Game, not \"{row[0]}\"");
                continue;
            }
            if (!Identifier.IsMatch(category) || !Identifier.IsMatch(name))
            {
                wrong(line, $"\"{key}\" is no key: it must be category/name, each a word that C# can use as a name");
                continue;
            }
            string accessor = $"{type}.{category}.{name}";
            // Different keys can collide once Name has changed them: "shop/buy now" and
            // "shop/buy-now" both end in shop.buy_now.
            if (taken.TryGetValue(accessor, out int earlier))
            {
                wrong(line, $"{key}: {accessor} stands in line {earlier} already");
                continue;
            }
            taken[accessor] = line;
            string text = $"{call}(\"{key}\")";
            // The English text alone decides this; Faults reports languages whose number of forms
            // differs.
            string member = row[2].Contains(FormSeparator)
                ? $"{name}(long count) => Trans.Count({text}, count)" : $"{name} => {text}";
            // The text is escaped because an & or < would break the XML of the summary.
            accessors.Add((type, category, $"""
                        /// <summary>{SecurityElement.Escape(row[2])}</summary>
                        public static string {member};

                """));
        }

        var source = new StringBuilder("namespace Zorvanta.Game.Ui;\n");
        // Rows of a category need not be adjacent. The outer class is partial because it is opened
        // again for each category.
        foreach (var category in accessors.GroupBy(accessor => (accessor.Type, accessor.Category)))
        {
            source.Append($"\npublic static partial class {category.Key.Type}\n{{\n");
            source.Append($"    public static class {category.Key.Category}\n    {{\n");
            foreach (var accessor in category) source.Append(accessor.Source);
            source.Append("    }\n}\n");
        }
        return source.ToString();
    }

    static (string Type, string Call)? Accessor(string source) => source switch
    {
        "Core" => ("Trans", "Get"),
        "Game" => ("TransGame", "Trans.GameGet"),
        _ => null,
    };

    static string Name(string text)
    {
        string name = NotInNames.Replace(text, "_");
        return name.Substring(0, Math.Min(name.Length, LongestName));
    }

    static IEnumerable<string> Faults(string[] texts)
    {
        for (int i = 0; i < texts.Length; i++)
        {
            if (texts[i].Length == 0) yield return $"{Languages[i]} is missing";
            else if (texts[i] != texts[i].Trim()) yield return $"{Languages[i]} has blanks around the text";
        }
        if (texts.Select(Placeholders).Distinct().Count() > 1) yield return "The placeholders differ between the languages";
        // Holds the distinct numbers of forms: "a" has 1, "a|b" has 2. One entry of at most 2 is
        // valid.
        int[] forms = [.. texts.Select(text => text.Split(FormSeparator).Length).Distinct()];
        if (forms.Length > 1 || forms[0] > 2)
            yield return "Each language needs two forms, for one and for many, or each a single one";
        if (Unopened('?', '¿') || Unopened('!', '¡')) yield return "The Spanish sentence has no opening mark";
        if (BreakableSpace.IsMatch(texts[2])) yield return "A French mark can start a line: put a non-breaking space before it";

        bool Unopened(char closing, char opening) => texts[1].Count(c => c == closing) != texts[1].Count(c => c == opening);
    }

    /// <summary>
    /// Distinct and sorted, so languages may order or repeat placeholders differently: "%b% %a%
    /// %b%" becomes "%a% %b%".
    /// </summary>
    static string Placeholders(string text) => string.Join(" ",
        Placeholder.Matches(text).Cast<Match>().Select(match => match.Value).Distinct()
            .OrderBy(name => name, StringComparer.Ordinal));
}
