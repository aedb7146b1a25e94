/*
 * Displays the values of MiniSlotsLogic on the machine's controls and holds no game state of its
 * own. Render updates everything after a round, while MiniSlots calls RenderBet alone when just
 * the bet or the automatic spinning has changed, which leaves the jackpot and the bonus bars
 * untouched.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The controls and displays of the machine, apart from the reels.</summary>
public sealed class MiniSlotsConsole : Component
{
    public required Label Bet { get; init; }
    public required LabelNumberAnimated Jackpot { get; init; }
    public required DisplayObject SpinButton { get; init; }
    public required DisplayObject AutoButton { get; init; }

    /// <summary>Shows the number of free spins.</summary>
    public required DisplayObject FreeSpins { get; init; }
    public required LocalizedText FreeSpinsText { get; init; }
    public required MiniSlotsBonusBar BonusBar { get; init; }
    public required MiniSlotsBonusBar RedBonusBar { get; init; }

    /// <summary>Shows the state that the server has reported.</summary>
    public void Render(MiniSlotsLogic logic)
    {
        RenderBet(logic);
        Jackpot.UpdateValue(logic.Jackpot);
        BonusBar.FillTo(logic.Bonus, logic.Multiplier);
        RedBonusBar.FillTo(logic.RedBonus, logic.RedMultiplier);
    }

    public void RenderBet(MiniSlotsLogic logic)
    {
        Bet.Text = MyUtils.NumberToPoints(logic.Bet);
        AutoButton.SetLook(logic.IsAutoSpinning ? ButtonLook.Primary : ButtonLook.Secondary);
        // The text function captures this copy, so it keeps the number of this call even if the
        // logic changes before the next one.
        int spins = logic.FreeSpins;
        FreeSpins.IsActive = spins > 0;
        FreeSpinsText.Text = () => Trans.MiniSlots.free_spins(spins);
    }
}
