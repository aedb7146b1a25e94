namespace Zorvanta.Game.Ui;

/// <summary>The names of the venues' pictures, by which any screen can show them; the lobby paints them.</summary>
public static class VenueAtlas
{
    public const string Name = "venues";

    /// <summary>The room's middle, wider than high.</summary>
    /// <param name="otherGame">The game kind whose table stands there, if it isn't the one that is played here.</param>
    public static string RoomOf(string venue, string otherGame = "") => "limbo-venue-" + venue.ToLowerInvariant() + otherGame;

    /// <summary>All of the room, to stand behind a whole scene.</summary>
    public static string HallOf(string venue) => "venue-hall-" + venue.ToLowerInvariant();
}
