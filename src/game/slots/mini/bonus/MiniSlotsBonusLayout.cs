/*
 * Assembles the object trees of the two bonus displays and hands their moving parts to the
 * components that run them. BuildBar starts with an empty tube, which its MiniSlotsBonusBar later
 * fills. BuildRoulette lays labels without text on the painted wheel; its MiniSlotsRoulette writes
 * the prizes when shown, turns the wheel and reports through the callback. Labels and painted
 * sectors must keep the same order and angles, or the wheel would stop at the wrong prize.
 */
using SkiaSharp;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Builds the bars that fill with stones, and the wheel that a full blue one opens.</summary>
static class MiniSlotsBonusLayout
{
    const float WheelSize = WheelPicture.Size;

    /// <param name="stone">The number of the symbol that fills the bar.</param>
    /// <param name="sign">The character before the multiplier.</param>
    public static DisplayObject BuildBar(int stone, SKColor color, string sign = "")
    {
        // The tube around the fill adds 6 to both sizes and 3 to the corner radius, which leaves
        // an even gap of 3.
        const float width = 30, height = 166;
        var fill = new Frame(width, height, width / 2)
        {
            Color = color,
            BottomColor = color.WithAlpha(0xB0),
            FillFrom = FillFrom.Bottom,
            Fill = 0,
        };
        Label percentage = new() { Style = Typography.Caption, Color = Palette.Ivory },
            multiplier = new() { Style = Typography.Small, Color = Palette.BrassLight };
        var picture = new DisplayObject("Stone") { Y = -92 }.With(
            new Sprite(MiniSlotsPictures.Atlas, MiniSlotsPictures.Symbol(stone)) { Width = 42, Height = 42 });
        return new DisplayObject("Bonus Bar").With(
            new DisplayObject("Multiplier") { Y = 124 }.With(multiplier),
            new DisplayObject("Tube") { Y = 22 }.With(
                new Frame(width + 6, height + 6, width / 2 + 3) { Color = new(0x50000000), BorderColor = Palette.Edge }),
            new DisplayObject("Fill") { Y = 22 }.With(fill),
            picture,
            new DisplayObject("Percentage") { Y = -128 }.With(percentage))
            .With(new MiniSlotsBonusBar(fill, percentage, multiplier, sign, picture));
    }

    public static DisplayObject BuildRoulette(Action<int?> finished)
    {
        // The button and the view need each other. The button's lambda captures this variable, not
        // its value, so a click finds the view that is assigned further down.
        MiniSlotsRoulette view = null!;
        var labels = PrizeTypesMiniSlots.Sectors.Select((_, sector) => new Label
        {
            Style = Typography.Number,
            Color = WheelPicture.IsBest(sector) ? Palette.Ink : Palette.Ivory,
            MaxWidth = 110,
            ShrinkToFit = true,
        }).ToArray();
        var wheel = new DisplayObject("Wheel").With(new Sprite { Picture = WheelPicture.Create() });
        for (int i = 0; i < labels.Length; i++)
        {
            // The label runs along the middle of its sector and reads from the rim inwards.
            float degrees = 90 - i * WheelPicture.Sector;
            var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // Y grows upwards here, so sector 0 is at 90 degrees, the top, and sector 4 at 90 - 4
            // * 22.5 = 0, on the right. As children of the wheel, the labels turn with it.
            wheel.Add(new DisplayObject("Prize") { X = 192 * cos, Y = 192 * sin, Rotation = degrees + 180 }.With(labels[i]));
        }
        // The tongue is not a child of the wheel, so it stays at the top while the wheel turns.
        // With its pivot at the top, it swings from its upper end when the view tilts it.
        var tongue = new DisplayObject("Tongue") { Y = WheelSize / 2 + 26 }.With(
            new Sprite(MiniSlotsPictures.Atlas, "wheel-tongue") { Pivot = Pivots.Top });
        // The hub of the wheel is the button.
        const float hub = 176;
        var spin = Buttons.Surface(
            new Frame(hub, hub, hub / 2)
            {
                Color = Palette.BrassLight,
                BottomColor = Palette.Brass,
                BorderColor = new(0x90FFFFFF),
                BorderWidth = 2,
            },
            () => view.Spin(),
            Texts.Line(() => Trans.MiniSlots.spin, Typography.Title, Palette.Ink, hub - 36));
        view = new MiniSlotsRoulette { Wheel = wheel, Tongue = tongue, SpinButton = spin, Labels = labels, Finished = finished };
        var shadow = new Frame(WheelSize, WheelSize, WheelSize / 2)
        {
            Color = Palette.Night,
            ShadowColor = new(0xD0000000),
            ShadowSize = 70,
        };
        return new DisplayObject("Roulette").With(new Panel()).With(
            new DisplayObject("Shadow").With(shadow).With(new TouchArea()),
            wheel,
            new DisplayObject("Hub").With(new Frame(hub + 24, hub + 24, hub / 2 + 12)
            {
                Color = Palette.Brass,
                BottomColor = Palette.BrassDark,
                BorderColor = Palette.Night,
                BorderWidth = 3,
                ShadowColor = Palette.Shadow,
                ShadowSize = 18,
                ShadowDrop = 6,
            }),
            spin, tongue).With(view);
    }
}
