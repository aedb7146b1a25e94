namespace Zorvanta.Game.Equipment;

/// <summary>The titles of the tables and cues that a player can buy.</summary>
public static class TransHelper
{
    static readonly Dictionary<string, Func<string>> Titles =
        TableDesigns.All.Select(table => (table.Name, table.Title))
            .Concat(CueDesigns.All.Select(cue => (cue.Name, cue.Title)))
            .ToDictionary(design => design.Name, design => design.Title);

    /// <summary>Returns the title of a design, or the name itself if the design is unknown.</summary>
    public static string TransDesign(string design) => Titles.TryGetValue(design, out var title) ? title() : design;
}
