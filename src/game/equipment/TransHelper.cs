namespace Zorvanta.Game.Equipment;

/// <summary>The titles of the tables and cues that a player can buy.</summary>
public static class TransHelper
{
    static readonly Dictionary<string, Func<string>> Titles =
        TableDesigns.All.Select(table => (table.Name, table.Title))
            .Concat(CueDesigns.All.Select(cue => (cue.Name, cue.Title)))
            .ToDictionary(design => design.Name, design => design.Title);

    /// <summary>The title of a design by its name; what nobody here knows shows its name.</summary>
    public static string TransDesign(string design) => Titles.TryGetValue(design, out var title) ? title() : design;
}
