using Zorvanta.Contract.Slots;

namespace Zorvanta.Server.Slots;

/// <summary>
/// One tournament of a slot venue. They follow each other without a gap. The number comes from the clock alone, so a restart of
/// the server doesn't interrupt a tournament.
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

    /// <summary>The venues start at different times, so that there is always a tournament that began recently.</summary>
    static int Offset(SlotsVenue venue) => Round / SlotsVenue.All.Count * venue.Place;
}
