using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Slots;

/// <summary>The settings of the machine, and the last prize.</summary>
public sealed class SlotsConsoleStatus
{
    int betIndex;

    public Signal Changed { get; } = new();

    public int Lines { get; private set; } = SlotsBets.MAX_LINES;

    /// <summary>The bet on each line, in coins.</summary>
    public int Bet => SlotsBets.PerLine[betIndex];

    public int TotalBet => Lines * Bet;

    /// <summary>Whether the machine starts the next spin by itself.</summary>
    public bool AutoSpin { get; private set; }

    public bool FastSpin { get; private set; }

    /// <summary>The coins won by the last spin, or null while the reels turn.</summary>
    public int? LastPrize { get; private set; }

    /// <summary>
    /// Sets a bet that suits the player's coins. All lines are played where the player can't choose their number.
    /// </summary>
    public void Suit(int coins, bool choosesLines)
    {
        Lines = !choosesLines || coins > 9000 ? SlotsBets.MAX_LINES : coins > 3000 ? 10 : 3;
        betIndex = coins switch { > 2000000 => 4, > 500000 => 3, > 200000 => 2, > 50000 => 1, _ => 0 };
        Changed.Send();
    }

    /// <param name="by">The number of steps in the list of bets.</param>
    public void ChangeBet(int by)
    {
        betIndex = Math.Clamp(betIndex + by, 0, SlotsBets.PerLine.Count - 1);
        Changed.Send();
    }

    public void UpdateLines(int lines)
    {
        Lines = Math.Clamp(lines, 1, SlotsBets.MAX_LINES);
        Changed.Send();
    }

    public void UpdateAutoSpin(bool isOn)
    {
        AutoSpin = isOn;
        Changed.Send();
    }

    public void ToggleFastSpin()
    {
        FastSpin = !FastSpin;
        Changed.Send();
    }

    public void UpdateLastPrize(int? coins)
    {
        LastPrize = coins;
        Changed.Send();
    }
}
