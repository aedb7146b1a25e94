namespace Zorvanta.Contract.Match;

/// <summary>The venues of the game, in the order in which players meet them.</summary>
public interface IVenueConfiguration
{
    void Add(IVenue venue);

    IVenue? Get(int index);

    IVenue? Find(string name);

    int Count();
}
