namespace Zorvanta.Game.Kernel;

/// <summary>The lobby and the scenes on the way from there to a table.</summary>
public static class LobbyScenes
{
    public const string Home = "Home";

    /// <summary>Where the player chooses a venue, and so the stake.</summary>
    public const string CustomVenue = "CustomVenue";

    /// <summary>Where the player chooses the modes of a match.</summary>
    public const string CustomMatch = "CustomMatch";

    /// <summary>Where the player chooses who plays in an offline match.</summary>
    public const string CustomPlayers = "CustomPlayers";

    /// <summary>The waiting room.</summary>
    public const string Limbo = "Limbo";
}
