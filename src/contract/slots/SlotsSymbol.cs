namespace Zorvanta.Contract.Slots;

/// <summary>
/// The symbols on the reels of a slot venue. Messages contain their names; the number of a symbol is also that of its sprite.
/// </summary>
public enum SlotsSymbol
{
    NONE,
    SYMBOL_1,
    SYMBOL_2,
    SYMBOL_3,
    SYMBOL_4,
    SYMBOL_5,
    SYMBOL_6,
    SYMBOL_7,
    SYMBOL_8,
    JACKPOT,
    BONUS,
    SCATTER,
    /// <summary>Stands for any of the eight ordinary symbols.</summary>
    WILD,
    VENUE_BONUS_LOW,
    VENUE_BONUS_MEDIUM,
    VENUE_BONUS_HIGH,
}
