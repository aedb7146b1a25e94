/*
 * Draws a rounded plate with symbol, caption and amount, and passes the jackpot from
 * SlotsUserStatus to an animated number at the start and on each change.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Shows the venue's jackpot.</summary>
public sealed class SlotsJackpotView(LabelNumberAnimated amount) : View
{
    [Inject] public SlotsUserStatus Status { get; set; } = null!;

    public static DisplayObject Create(SlotsTheme theme)
    {
        const float width = 330, height = 54;
        // The view receives this number in its constructor, and the same instance sits beside the
        // label in the Amount object, so Render needs no access to the label.
        var amount = new LabelNumberAnimated { AllowReverse = true };
        var number = new Label { Style = Typography.Title, Color = theme.Light, MaxWidth = 170, ShrinkToFit = true };
        var ground = new Frame(width, height, height / 2) { Color = new(0xC0000000), BorderColor = theme.Light, BorderWidth = 2 };
        // The symbol and the caption are placed from the left edge at -165, which puts them at
        // -135 and -59.
        return new DisplayObject("Jackpot") { Components = { ground, new SlotsJackpotView(amount) } }.With(
            new DisplayObject("Symbol") { X = 30 - width / 2, Components = { theme.Symbol(SlotsSymbol.JACKPOT, 62) } },
            Texts.Line(() => Trans.Slots.jackpot, Typography.Small, Palette.Ivory, 84).At(106 - width / 2, 0),
            new DisplayObject("Amount") { X = 66, Components = { number, amount } });
    }

    [PostConstruct]
    public void Init()
    {
        Listen(Status.Changed, Render);
        Render();
    }

    void Render() => amount.UpdateValue(Status.Jackpot);
}
