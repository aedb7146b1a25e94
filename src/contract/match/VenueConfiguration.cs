namespace Zorvanta.Contract.Match;

/// <summary>The venues of a game, from the lowest to the highest stake.</summary>
public sealed class VenueConfiguration
{
    /// <summary>The venues of billiards.</summary>
    public static readonly IReadOnlyList<Venue> Standard =
        [new PassportVenue(), new TuristVenue(), new PriorityVenue(), new BusinessVenue(), new LuxuryVenue()];

    readonly List<Venue> venues = [];

    public void Add(Venue venue) => venues.Add(venue);

    public Venue? Get(int index) => venues.ElementAtOrDefault(index);

    public Venue? Find(string name) => venues.Find(venue => venue.Name == name);

    public int Count() => venues.Count;
}
