namespace Zorvanta.Game.Ui;

/// <summary>The names of the venues' pictures, by which any screen can show them; the lobby paints them.</summary>
public static class VenueAtlas
{
    public const string Name = "venues";

    /// <summary>The room's middle, wider than high.</summary>
    public static string RoomOf(string venue) => "limbo-venue-" + venue.ToLowerInvariant();

    /// <summary>All of the room, to stand behind a whole scene.</summary>
    public static string HallOf(string venue) => "venue-hall-" + venue.ToLowerInvariant();
}
