namespace Zorvanta.Contract.Match;

/// <summary>An option by its name.</summary>
public sealed class GameModeDto
{
    public const int NON_PLAYERS = 0;

    public string name { get; set; } = "";
    /// <summary>Only of a players mode.</summary>
    public int numberOfPlayers { get; set; } = NON_PLAYERS;
}
