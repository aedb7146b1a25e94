/*
 * Assembles the console from number displays, step buttons, switches and the spin button, and
 * connects its controls to the methods of SlotsVenueView. Build puts the visible parts in a
 * horizontal stack and adds SlotsKeys for the keyboard and SlotsConsoleView for the display. Input
 * thus goes to the venue, while the values come back through the status that SlotsConsoleView
 * listens to.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Builds the controls below the reels, from the number of lines on the left to the spin button on the right.</summary>
static class SlotsConsoleLayout
{
    /// <summary>
    /// The parts have to fit into this width. With line buttons they take 892 and five gaps of 12,
    /// together 952; without them 808 and five gaps of 24, together 928.
    /// </summary>
    const float Width = 984, Height = 116;

    public static DisplayObject Build(SlotsTheme theme, SlotsVenueView venue, DisplayObject spinButton)
    {
        const float linesWidth = 60, betWidth = 92;
        // The numbers 2, 4, 5 and 9 are the digits of each display and decide how many dark zeros
        // it has. Each object carries its DigitalNumber as a component, which SlotsConsoleView
        // receives below.
        var lines = DigitalNumber.Create(() => Trans.Slots.lines, linesWidth, 2, theme.Light);
        var bet = DigitalNumber.Create(() => Trans.Slots.bet, betWidth, 4, theme.Light);
        var totalBet = DigitalNumber.Create(() => Trans.Slots.total_bet, 112, 5, theme.Light);
        var prize = DigitalNumber.Create(() => Trans.Slots.prize, 184, 9, theme.Light);
        var fast = Switch(() => Trans.Slots.fast_spin, venue.ToggleFastSpin);
        var auto = Switch(() => Trans.Slots.auto_spin, venue.ToggleAutoSpin);
        // Null where the theme fixes the lines. The plain number then takes the place in the row,
        // and SlotsConsoleView skips the buttons.
        var lineSteps = theme.ChoosesLines ? new StepButtons(venue.ChangeLines) : null;
        var betSteps = new StepButtons(venue.ChangeBet);
        var parts = new DisplayObject("Parts")
        {
            Components = { new Stack { IsHorizontal = true, Gap = theme.ChoosesLines ? 12 : 24 } },
        }.With(
            lineSteps?.Beside(lines, linesWidth) ?? lines,
            betSteps.Beside(bet, betWidth),
            totalBet,
            prize,
            new DisplayObject("Switches") { Components = { new Stack { Gap = 6 } } }.With(fast, auto),
            spinButton);
        return new DisplayObject("Console")
        {
            Components =
            {
                new Frame(Width, Height, Measures.RoundLarge)
                {
                    Color = theme.Cabinet.Top,
                    BottomColor = theme.Cabinet.Bottom,
                    BorderColor = theme.Light,
                    BorderWidth = 2.5f,
                    ShadowColor = Palette.Shadow,
                    ShadowSize = 20,
                },
                // SlotsKeys looks for this touch area to find out whether something covers the machine.
                new TouchArea(),
                new SlotsKeys(venue),
                new SlotsConsoleView
                {
                    Lines = lines.Get<DigitalNumber>()!,
                    LineSteps = lineSteps,
                    Bet = bet.Get<DigitalNumber>()!,
                    BetSteps = betSteps,
                    TotalBet = totalBet.Get<DigitalNumber>()!,
                    Prize = prize.Get<DigitalNumber>()!,
                    AutoSpin = auto,
                    FastSpin = fast,
                },
            },
            Children = { parts },
        };
    }

    /// <summary>
    /// A click runs the same venue.Spin as the space bar and Enter do in SlotsKeys.
    /// </summary>
    public static DisplayObject SpinButton(SlotsVenueView venue) =>
        Buttons.Create(ButtonLook.Primary, () => Trans.Slots.spin, venue.Spin, 168, 92)
            .Named("Spin").Sounding(FXSlots.SPIN_BUTTON);

    /// <summary>
    /// These buttons toggle a setting, so an accidental second click would undo the first.
    /// </summary>
    static DisplayObject Switch(Func<string> caption, Action clicked) =>
        Buttons.Create(ButtonLook.Secondary, caption, clicked, 108, 44).With(new ProtectDoubleClickView());
}
