namespace Zorvanta.Contract.Match;

/// <summary>Where a match is played, and for how much.</summary>
public interface IVenue
{
    string Name { get; }

    /// <summary>The coins that each player stakes.</summary>
    int Bet { get; }

    int MinimumLevel { get; }

    /// <summary>Only VIP players may play here.</summary>
    bool IsVip { get; }
}
