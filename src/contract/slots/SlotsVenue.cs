namespace Zorvanta.Contract.Slots;

/// <summary>A slot machine with a scene of its own. Each end may write its name with other capitals.</summary>
public sealed record SlotsVenue(string Name)
{
    /// <summary>In the order of the lobby: first the one where a newcomer can play for little.</summary>
    public static IReadOnlyList<SlotsVenue> All { get; } =
        [new("orchard"), new("mine"), new("egypt"), new("atlantis"), new("50sdinner")];

    /// <summary>In the lobby, from 0.</summary>
    public int Place => All.Index().First(entry => entry.Item == this).Index;

    /// <summary>None for a name that no venue has.</summary>
    public static SlotsVenue? Find(string name) =>
        All.FirstOrDefault(venue => venue.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
