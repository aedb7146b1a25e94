namespace Zorvanta.Game.Ui;

/// <summary>The names of the venues' pictures. The lobby paints them, and any screen can show them.</summary>
public static class VenueAtlas
{
    public const string Name = "venues";

    /// <summary>The centre of the room, in landscape format.</summary>
    public static string RoomOf(string venue) => "limbo-venue-" + venue.ToLowerInvariant();

    /// <summary>The whole room, as the background of a scene.</summary>
    public static string HallOf(string venue) => "venue-hall-" + venue.ToLowerInvariant();
}
