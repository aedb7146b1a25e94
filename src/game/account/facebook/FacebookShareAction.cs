namespace Zorvanta.Game.Account;

/// <summary>Something that a player tells their friends.</summary>
/// <param name="Action">Its place on the game's web site.</param>
public abstract record FacebookShareAction(string Action);

public sealed record FacebookShareWin() : FacebookShareAction("win");
