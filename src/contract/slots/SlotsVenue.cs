namespace Zorvanta.Contract.Slots;

/// <summary>A large slot machine with a scene of its own. The case of the name doesn't matter.</summary>
public sealed record SlotsVenue(string Name)
{
    /// <summary>In the order of the lobby. The first suits new players, because they can bet on a single line.</summary>
    public static IReadOnlyList<SlotsVenue> All { get; } =
        [new("orchard"), new("mine"), new("egypt"), new("atlantis"), new("50sdinner")];

    /// <summary>The position in the lobby, from 0.</summary>
    public int Place => All.Index().First(entry => entry.Item == this).Index;

    /// <summary>Null if no venue has this name.</summary>
    public static SlotsVenue? Find(string name) =>
        All.FirstOrDefault(venue => venue.Name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
