namespace Zorvanta.Game.Lobby;

/// <summary>What the lobby may have to say to whoever comes in, in this order.</summary>
public enum Greeting
{
    Wish,
    Challenge,
    MissedMatch,
    DailyBonus,
    VipBonus,
    SlotsCoins,
    Notice,
    DailyPoints,
    Gift,

    // These ask something of the player, and only of one who has heard nothing else.
    Rating,
    Account,
}
