namespace Zorvanta.Game.Kernel;

/// <summary>The scenes of the lobby, between which and the table players come and go.</summary>
public static class LobbyScenes
{
    public const string Home = "Home";

    /// <summary>The player chooses a stake.</summary>
    public const string CustomVenue = "CustomVenue";

    /// <summary>He chooses the modes of the match that has been set up.</summary>
    public const string CustomMatch = "CustomMatch";

    /// <summary>He chooses who sits at the table of a match at this computer.</summary>
    public const string CustomPlayers = "CustomPlayers";

    /// <summary>The waiting room.</summary>
    public const string Limbo = "Limbo";
}
