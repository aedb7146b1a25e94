namespace Zorvanta.Game.Slots;

/// <summary>The slot venues, in the order of the lobby.</summary>
public static class SlotsThemes
{
    public static readonly IReadOnlyList<SlotsTheme> All = [Mine.Theme, Egypt.Theme, Atlantis.Theme, Diner.Theme];

    /// <summary>The venue of a name in any spelling; one that is unknown looks like the first.</summary>
    public static SlotsTheme Find(string name) =>
        All.FirstOrDefault(theme => theme.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ?? All[0];
}
