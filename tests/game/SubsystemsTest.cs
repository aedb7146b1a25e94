using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Tests;

public sealed partial class SubsystemsTest
{
    /// <summary>The folders of the game from the bottom up. Each may use only those before it.</summary>
    static readonly string[] Layers =
    [
        "players", "kernel", "ui", "net", "avatars", "account", "economy", "equipment", "wardrobe", "social", "match",
        "lobby", "profiles", "chat", "billiards", "shop", "collectibles", "gifts", "slots", "challenges", "startup",
    ];

    [Fact]
    public void UseOnlySubsystemsBelowThem()
    {
        string folder = Path.GetFullPath(Path.Combine(Here(), "../../../src/game"));
        Assert.Equal(Layers.Order(), Directory.GetDirectories(folder).Select(path => Path.GetFileName(path)).Order());
        var files =
            from subsystem in Layers
            from file in Directory.GetFiles(Path.Combine(folder, subsystem), "*.cs", SearchOption.AllDirectories)
            select (Subsystem: subsystem, Name: Path.GetRelativePath(folder, file), Text: File.ReadAllText(file));
        var upward =
            from file in files
            from used in NamedSubsystem().Matches(file.Text).Select(match => match.Groups[1].Value.ToLowerInvariant())
            where Array.IndexOf(Layers, used) > Array.IndexOf(Layers, file.Subsystem)
            select $"{file.Name} uses {used}";
        Assert.Empty(upward.Distinct());
        // A file in another folder's namespace could use its types without naming it, unnoticed by the check above.
        Assert.Empty(files.Where(file => !file.Text.Contains(
            $"namespace Zorvanta.Game.{file.Subsystem};", StringComparison.OrdinalIgnoreCase)).Select(file => file.Name));
    }

    /// <summary>
    /// Only views, which layouts create, and abstract commands, whose subclasses are spared the parameters, get services through
    /// properties. All other classes get them as constructor parameters.
    /// </summary>
    [Fact]
    public void OnlyViewsGetServicesThroughProperties() => Assert.Empty(
        from type in typeof(ZorvantaGame).Assembly.GetTypes()
        where !type.IsAbstract && !type.IsSubclassOf(typeof(Component))
        where type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Any(property => property.IsDefined(typeof(InjectAttribute)))
        select type.Name);

    static string Here([CallerFilePath] string path = "") => path;

    /// <summary>Matches "Game.Chat", and also "Chat.ChatManager", which is valid within the game's namespaces.</summary>
    [GeneratedRegex(@"(?:\bGame\.|(?<![\w.])(?=\w+\.[A-Z]))([A-Z]\w+)")]
    private static partial Regex NamedSubsystem();
}
