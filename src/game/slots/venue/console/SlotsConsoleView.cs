/*
 * Copies SlotsConsoleStatus to the displays and buttons of the console, once at the start and
 * again on each change. It only reads the status; clicks go from the buttons to the venue.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Shows the settings of the machine and the last prize.</summary>
public sealed class SlotsConsoleView : View
{
    int? shownPrize;

    [Inject] public SlotsConsoleStatus Status { get; set; } = null!;

    public required DigitalNumber Lines { get; init; }

    /// <summary>Null where the player can't choose the lines.</summary>
    public required StepButtons? LineSteps { get; init; }

    public required DigitalNumber Bet { get; init; }
    public required StepButtons BetSteps { get; init; }
    public required DigitalNumber TotalBet { get; init; }
    public required DigitalNumber Prize { get; init; }
    public required DisplayObject AutoSpin { get; init; }
    public required DisplayObject FastSpin { get; init; }

    [PostConstruct]
    public void Init()
    {
        Listen(Status.Changed, Render);
        Render();
    }

    void Render()
    {
        Lines.Show(Status.Lines);
        LineSteps?.Show(Status.Lines, 1, SlotsBets.MAX_LINES);
        Bet.Show(Status.Bet);
        // The first and last entries serve as limits, so PerLine must be in ascending order.
        BetSteps.Show(Status.Bet, SlotsBets.PerLine[0], SlotsBets.PerLine[^1]);
        TotalBet.Show(Status.TotalBet);
        AutoSpin.SetLook(Status.AutoSpin ? ButtonLook.Primary : ButtonLook.Secondary);
        FastSpin.SetLook(Status.FastSpin ? ButtonLook.Primary : ButtonLook.Secondary);
        // Changing the bet or a switch also runs Render, and without this check the last prize
        // would count up again each time.
        if (Status.LastPrize == shownPrize) return;
        shownPrize = Status.LastPrize;
        // The comparison is false for null as well as for 0, so both leave the display dark.
        if (shownPrize > 0) Prize.CountUpTo(shownPrize.Value);
        else Prize.Show(null);
    }
}
