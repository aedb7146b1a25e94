using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>
/// One of a venue's tournaments, which follow each other without a gap. The clock alone says which one it is: it goes on
/// after a restart of the server as if nothing had been.
/// </summary>
readonly record struct SlotsTournament(SlotsVenue Venue, long Number)
{
    public const int WaitSeconds = 60, Seconds = 600;

    const int Round = WaitSeconds + Seconds;

    public string Id => $"{Venue.Name}-{Number}";

    public DateTimeOffset CreatedAt => DateTimeOffset.FromUnixTimeSeconds(Number * Round + Offset(Venue));

    public DateTimeOffset Start => CreatedAt.AddSeconds(WaitSeconds);

    public DateTimeOffset End => CreatedAt.AddSeconds(Round);

    public static SlotsTournament At(SlotsVenue venue, DateTimeOffset now) =>
        new(venue, (now.ToUnixTimeSeconds() - Offset(venue)) / Round);

    public bool IsRunning(DateTimeOffset now) => now >= Start && now < End;

    /// <summary>The venues take turns, so that one of them has begun not long ago.</summary>
    static int Offset(SlotsVenue venue) => Round / SlotsVenue.All.Count * venue.Place;
}
