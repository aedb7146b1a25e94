namespace Zorvanta.Game.Lobby;

/// <summary>The pop-ups that may be shown when a player enters the lobby, in this order.</summary>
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
