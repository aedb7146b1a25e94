namespace Zorvanta.Game.Account;

/// <summary>Something that a player can share with their friends.</summary>
/// <param name="Action">The name of its page on the game's web site.</param>
public abstract record FacebookShareAction(string Action);

public sealed record FacebookShareWin() : FacebookShareAction("win");
