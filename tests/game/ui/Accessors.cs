using System.Text;
using System.Text.RegularExpressions;

namespace Zorvanta.Game.Tests.Ui;

/// <summary>Writes the source of the accessors of Trans and TransGame: one for each fixed key of the table.</summary>
static partial class Accessors
{
    const int LongestName = 50;

    public static string Source(string type, string call, IEnumerable<string> keys)
    {
        var source = new StringBuilder($$"""
            namespace Zorvanta.Game.Ui;

            // Written from assets/texts.tsv by the test AccessorsFollowTheTable.
            public static partial class {{type}}
            {
            """);
        foreach (var category in keys.GroupBy(key => key[..key.LastIndexOf('/')]))
        {
            source.Append($"\n    public static class {Name(category.Key)}\n    {{\n");
            foreach (string key in category)
                source.Append($"        public static string {Name(key[(category.Key.Length + 1)..])} => {call}(\"{key}\");\n");
            source.Append("    }\n");
        }
        return source.Append("}\n").ToString();
    }

    static string Name(string text)
    {
        string name = NotInNames().Replace(text, "_");
        return name[..Math.Min(name.Length, LongestName)];
    }

    [GeneratedRegex("[-& /]")]
    private static partial Regex NotInNames();
}
