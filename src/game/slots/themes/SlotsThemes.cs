namespace Zorvanta.Game.Slots;

/// <summary>The slot venues, in the order of the lobby.</summary>
public static class SlotsThemes
{
    public static readonly IReadOnlyList<SlotsTheme> All = [Orchard.Theme, Mine.Theme, Egypt.Theme, Atlantis.Theme, Diner.Theme];
}
