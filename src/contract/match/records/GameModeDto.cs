namespace Zorvanta.Contract.Match;

/// <summary>An option of a match.</summary>
public sealed class GameModeDto
{
    public const int NON_PLAYERS = 0;

    public string name { get; set; } = "";
    /// <summary>Set only for a players mode.</summary>
    public int numberOfPlayers { get; set; } = NON_PLAYERS;
}
