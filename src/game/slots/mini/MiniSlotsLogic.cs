using System.Text.Json;
using Zorvanta.Contract.Slots;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Slots;

/// <summary>The state of the mini slots: the player's bet, and what the server has reported.</summary>
public sealed class MiniSlotsLogic(ISerializer serializer, HomeMenu menu, Log log)
{
    bool isBetChosen;
    IReadOnlyList<FreeSpins> freeSpins = [];

    /// <summary>The bet that the player has chosen. Free spins have their own.</summary>
    int ownBet = SlotsBets.Mini[0];

    public int Bet { get; private set; } = SlotsBets.Mini[0];
    public bool IsAutoSpinning { get; set; }

    public int Jackpot { get; private set; }
    public int Bonus { get; private set; }
    public float Multiplier { get; private set; }
    public int RedBonus { get; private set; }
    public float RedMultiplier { get; private set; }

    /// <summary>The number of free spins at the current bet.</summary>
    public int FreeSpins => freeSpins.FirstOrDefault(entry => entry.betCoins.amount == Bet)?.freeSpins ?? 0;

    /// <summary>Chooses a bet that suits the player's coins when the machine is first opened in a scene.</summary>
    public void InitBet(int coins)
    {
        if (isBetChosen) return;
        isBetChosen = true;
        Bet = ownBet = SlotsBets.Mini[coins switch { > 500_000 => 4, > 100_000 => 3, > 25_000 => 2, > 5000 => 1, _ => 0 }];
    }

    /// <summary>Called when the scene ends. The next scene chooses a new bet.</summary>
    public void EndVisit() => isBetChosen = false;

    /// <summary>Sets the next higher bet, or the lowest after the highest.</summary>
    public void MoreBet()
    {
        int place = SlotsBets.Mini.TakeWhile(bet => bet != Bet).Count();
        Bet = ownBet = SlotsBets.Mini[(place + 1) % SlotsBets.Mini.Count];
    }

    /// <summary>Clears the player's values when they log out. The next player's come from the server.</summary>
    public void Forget() => Take(Jackpot, 0, 0, 0, 0, "[]");

    public void Take(MiniSlotsUserAndSharedStatus status) => Take(
        status.Jackpot, status.Bonus, status.Multiplier, status.RedBonus, status.RedMultiplier, status.SerializedFreeSpins);

    public void Take(MiniSpinResult result) => Take(
        result.Jacktpot, result.Bonus, result.Multiplier, result.RedBonus, result.RedMultiplier, result.SerializedFreeSpins);

    void Take(float jackpot, int bonus, float multiplier, int redBonus, float redMultiplier, string serializedFreeSpins)
    {
        Jackpot = (int)MathF.Round(jackpot);
        (Bonus, Multiplier, RedBonus, RedMultiplier) = (bonus, multiplier, redBonus, redMultiplier);
        try
        {
            freeSpins = serializer.Deserialize<List<FreeSpins>>(serializedFreeSpins);
        }
        catch (JsonException error)
        {
            freeSpins = [];
            log.Warning($"The machine's free spins can't be read: {error.Message}");
        }
        // Free spins are used first.
        Bet = freeSpins.FirstOrDefault(entry => entry.freeSpins > 0)?.betCoins.amount ?? ownBet;
        menu.SetNews(HomePlace.MiniSlots, FreeSpins);
    }
}
