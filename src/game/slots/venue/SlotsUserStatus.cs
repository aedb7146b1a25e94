using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Slots;

/// <summary>The player's bonuses and free coins in a venue, and the venue's jackpot.</summary>
public sealed class SlotsUserStatus
{
    public const int BONUS_COMPLETED_VALUE = 100;

    /// <summary>How much a bonus symbol adds to the bar, in percent.</summary>
    const int BonusStep = 5;

    public Signal Changed { get; } = new();

    /// <summary>How full the bonus bar is, in percent.</summary>
    public int Bonus { get; private set; }

    public float BonusMultiplier { get; private set; }

    /// <summary>Coins that can only be spent in slot venues. They are used before the player's own.</summary>
    public int FreeCoins { get; private set; }

    public SlotsUserVenueBonus VenueBonus { get; private set; } = new();

    public int Jackpot { get; private set; }

    public bool IsBonusCompleted => Bonus >= BONUS_COMPLETED_VALUE;

    public void Update(SlotsVenueStatusResponse status) =>
        Update(status.Bonus, status.BonusMultiplier, status.FreeCoins, status.Jackpot, status);

    public void Update(SlotSpinResponse spin) =>
        Update(spin.Bonus, spin.BonusMultiplier, spin.FreeCoins, (int)spin.Jackpot, spin);

    public void UpdateFreeCoins(int coins)
    {
        FreeCoins = coins;
        Changed.Send();
    }

    void Update(int bonus, float multiplier, int freeCoins, int jackpot, SlotsUserVenueBonus venueBonus)
    {
        (Bonus, BonusMultiplier, FreeCoins, Jackpot) = (bonus * BonusStep, multiplier, freeCoins, jackpot);
        VenueBonus = venueBonus;
        Changed.Send();
    }
}
