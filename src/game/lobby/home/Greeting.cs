namespace Zorvanta.Game.Lobby;

/// <summary>What the lobby may have to say to whoever comes in, in this order.</summary>
public enum Greeting
{
    Challenge,
    MissedMatch,
    Bonus,
    Notice,
    Rating,
    Gift,
    Account,
}
