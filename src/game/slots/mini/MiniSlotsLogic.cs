using System.Text.Json;
using Zorvanta.Contract.Slots;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Slots;

/// <summary>The small machine as the player left it, and what the server has told of it.</summary>
public sealed class MiniSlotsLogic(ISerializer serializer, HomeMenu menu, Log log)
{
    bool isBetChosen;
    IReadOnlyList<FreeSpins> freeSpins = [];

    /// <summary>What the player bets when no free spins are left.</summary>
    int ownBet = SlotsBets.Mini[0];

    public int Bet { get; private set; } = SlotsBets.Mini[0];
    public bool IsAutoSpinning { get; set; }

    public int Jackpot { get; private set; }
    public int Bonus { get; private set; }
    public float Multiplier { get; private set; }
    public int RedBonus { get; private set; }
    public float RedMultiplier { get; private set; }

    /// <summary>How many spins at the present bet are paid already.</summary>
    public int FreeSpins => freeSpins.FirstOrDefault(entry => entry.betCoins.amount == Bet)?.freeSpins ?? 0;

    /// <summary>Chooses a bet that suits the player's coins when the machine first opens in a scene.</summary>
    public void InitBet(int coins)
    {
        if (isBetChosen) return;
        isBetChosen = true;
        Bet = ownBet = SlotsBets.Mini[coins switch { > 500_000 => 4, > 100_000 => 3, > 25_000 => 2, > 5000 => 1, _ => 0 }];
    }

    /// <summary>The scene with the machine ends: in the next one, the bet is chosen anew.</summary>
    public void EndVisit() => isBetChosen = false;

    /// <summary>The next higher bet, and the lowest after the highest.</summary>
    public void MoreBet()
    {
        int place = SlotsBets.Mini.TakeWhile(bet => bet != Bet).Count();
        Bet = ownBet = SlotsBets.Mini[(place + 1) % SlotsBets.Mini.Count];
    }

    /// <summary>The next player has no free spins before the server tells of them.</summary>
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
        // What is paid already is played first.
        Bet = freeSpins.FirstOrDefault(entry => entry.freeSpins > 0)?.betCoins.amount ?? ownBet;
        menu.SetNews(HomePlace.MiniSlots, FreeSpins);
    }
}
