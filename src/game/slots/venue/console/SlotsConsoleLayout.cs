using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The board below the reels, from the lines on the left to the spin button on the right.</summary>
static class SlotsConsoleLayout
{
    const float Width = 984, Height = 116, SmallButton = 44, NumberY = -10;

    public static DisplayObject Build(SlotsTheme theme, SlotsVenueView venue, DisplayObject spinButton)
    {
        var lines = DigitalNumber.Create(() => Trans.Slots.lines, 64, 2, theme.Light).At(-396, NumberY);
        var bet = DigitalNumber.Create(() => Trans.Slots.bet, 92, 4, theme.Light).At(-250, NumberY);
        var totalBet = DigitalNumber.Create(() => Trans.Slots.total_bet, 118, 5, theme.Light).At(-84, NumberY);
        var prize = DigitalNumber.Create(() => Trans.Slots.prize, 186, 9, theme.Light).At(78, NumberY);
        var fast = Switch(() => Trans.Slots.fast_spin, venue.ToggleFastSpin).At(232, 25);
        var auto = Switch(() => Trans.Slots.auto_spin, venue.ToggleAutoSpin).At(232, -25);
        var console = new DisplayObject("Console")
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
                new SlotsConsoleView
                {
                    Lines = lines.Get<DigitalNumber>()!,
                    Bet = bet.Get<DigitalNumber>()!,
                    TotalBet = totalBet.Get<DigitalNumber>()!,
                    Prize = prize.Get<DigitalNumber>()!,
                    AutoSpin = auto,
                    FastSpin = fast,
                },
            },
        }.With(lines, bet, totalBet, prize, fast, auto, spinButton.At(394, 0));
        AddSteps(bet, 92, venue.ChangeBet);
        if (theme.ChoosesLines) AddSteps(lines, 64, venue.ChangeLines);
        return console;
    }

    public static DisplayObject SpinButton(SlotsVenueView venue) =>
        Buttons.Create(ButtonLook.Primary, () => Trans.Slots.spin, venue.Spin, 168, 92).Named("Spin");

    static DisplayObject Switch(Func<string> caption, Action clicked) =>
        Buttons.Create(ButtonLook.Secondary, caption, clicked, 104, SmallButton);

    static void AddSteps(DisplayObject number, float width, Action<int> change) => number.With(
        Buttons.Icon(Icons.Minus, () => change(-1), 36).At(-width / 2 - 22, 0),
        Buttons.Icon(Icons.Plus, () => change(1), 36).At(width / 2 + 22, 0));
}
