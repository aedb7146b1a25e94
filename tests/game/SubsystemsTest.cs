using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;

namespace Zorvanta.Game.Tests;

public sealed partial class SubsystemsTest
{
    /// <summary>
    /// From the bottom up. Those on one line may know each other; any other subsystem stands between the last two lines.
    /// </summary>
    static readonly string[][] Levels =
    [
        ["players"],
        ["kernel"],
        ["ui", "account", "economy", "avatars", "net", "social"],
        ["match"],
        [],
        ["startup"],
    ];

    [Fact]
    public void KnowOnlyThoseBelowThem()
    {
        string folder = Path.GetFullPath(Path.Combine(Here(), "../../../src/game"));
        string[] subsystems = [.. Directory.GetDirectories(folder).Select(path => Path.GetFileName(path))];
        Assert.All(Levels.SelectMany(level => level), name => Assert.Contains(name, subsystems));
        var upward =
            from subsystem in subsystems
            from file in Directory.GetFiles(Path.Combine(folder, subsystem), "*.cs", SearchOption.AllDirectories)
            from known in KnownSubsystem().Matches(File.ReadAllText(file)).Select(
                match => match.Groups[1].Value.ToLowerInvariant())
            where LevelOf(known) > LevelOf(subsystem)
            select $"{Path.GetRelativePath(folder, file)} knows {known}";
        Assert.Empty(upward.Distinct());
    }

    static int LevelOf(string subsystem)
    {
        int level = Array.FindIndex(Levels, names => names.Contains(subsystem));
        return level < 0 ? Levels.Length - 2 : level;
    }

    static string Here([CallerFilePath] string path = "") => path;

    [GeneratedRegex(@"^using (?:static |\w+ = )?Zorvanta\.Game\.(\w+)", RegexOptions.Multiline)]
    private static partial Regex KnownSubsystem();
}
