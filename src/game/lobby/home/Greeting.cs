namespace Zorvanta.Game.Lobby;

/// <summary>What the lobby may have to say to whoever comes in. One thing at a time: the first that has something to say.</summary>
public enum Greeting
{
    Bonus,
    Notice,
    Rating,
    Gift,
    Account,
}
