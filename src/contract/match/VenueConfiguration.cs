namespace Zorvanta.Contract.Match;

public sealed class VenueConfiguration : IVenueConfiguration
{
    readonly List<IVenue> venues = [];

    public void Add(IVenue venue) => venues.Add(venue);

    public IVenue? Get(int index) => venues.ElementAtOrDefault(index);

    public IVenue? Find(string name) => venues.Find(venue => venue.Name == name);

    public int Count() => venues.Count;
}
