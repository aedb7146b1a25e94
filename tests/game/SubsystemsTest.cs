using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Tests;

public sealed partial class SubsystemsTest
{
    /// <summary>The folders of the game from the bottom up: each knows only those before it.</summary>
    static readonly string[] Floors =
    [
        "players", "kernel", "ui", "net", "avatars", "account", "economy", "equipment", "wardrobe", "social", "match",
        "lobby", "profiles", "chat", "billiards", "shop", "collectibles", "gifts", "slots", "challenges", "startup",
    ];

    [Fact]
    public void KnowOnlyThoseBelowThem()
    {
        string folder = Path.GetFullPath(Path.Combine(Here(), "../../../src/game"));
        Assert.Equal(Floors.Order(), Directory.GetDirectories(folder).Select(path => Path.GetFileName(path)).Order());
        var files =
            from subsystem in Floors
            from file in Directory.GetFiles(Path.Combine(folder, subsystem), "*.cs", SearchOption.AllDirectories)
            select (Subsystem: subsystem, Name: Path.GetRelativePath(folder, file), Text: File.ReadAllText(file));
        var upward =
            from file in files
            from known in NamedSubsystem().Matches(file.Text).Select(match => match.Groups[1].Value.ToLowerInvariant())
            where Array.IndexOf(Floors, known) > Array.IndexOf(Floors, file.Subsystem)
            select $"{file.Name} knows {known}";
        Assert.Empty(upward.Distinct());
        // With another folder's namespace its types would be known there without a name.
        Assert.Empty(files.Where(file => !file.Text.Contains(
            $"namespace Zorvanta.Game.{file.Subsystem};", StringComparison.OrdinalIgnoreCase)).Select(file => file.Name));
    }

    /// <summary>
    /// Views, which layouts make, are filled by properties, and abstract commands spare their heirs the parameters. Whatever
    /// else a context makes says in its constructor what it needs.
    /// </summary>
    [Fact]
    public void OnlyViewsAreFilledByProperties() => Assert.Empty(
        from type in typeof(ZorvantaGame).Assembly.GetTypes()
        where !type.IsAbstract && !type.IsSubclassOf(typeof(Component))
        where type.GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Any(property => property.IsDefined(typeof(InjectAttribute)))
        select type.Name);

    static string Here([CallerFilePath] string path = "") => path;

    /// <summary>"Game.Chat", and the mere "Chat.ChatManager", which the game's own namespaces allow.</summary>
    [GeneratedRegex(@"(?:\bGame\.|(?<![\w.])(?=\w+\.[A-Z]))([A-Z]\w+)")]
    private static partial Regex NamedSubsystem();
}
