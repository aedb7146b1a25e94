namespace Zorvanta.Game.Lobby;

/// <summary>The pop-ups that may wait for a player who comes home, in this order.</summary>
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
    Rating,
    Account,
}
