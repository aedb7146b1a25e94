/*
 * Shows a number as two labels side by side: the lit digits on the right and dark zeros in the
 * places to their left. Show sets both texts and moves the dark label, CountUpTo calls it
 * repeatedly with growing values, and a change of language calls it again with the last number.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A number in glowing digits. Unused digits are shown dark, as on a digital display.</summary>
public sealed class DigitalNumber : Component
{
    const float Height = 44;

    readonly Label dark, lit;
    readonly float right;
    readonly int digits;
    /// <summary>
    /// Kept so that Rewrite can format the same number again after a change of language.
    /// </summary>
    int? shown;

    DigitalNumber(Label dark, Label lit, float right, int digits) =>
        (this.dark, this.lit, this.right, this.digits) = (dark, lit, right, digits);

    /// <summary>Shows a number. With null, all digits stay dark.</summary>
    public void Show(int? number)
    {
        shown = number;
        lit.Text = number is { } value ? MyUtils.NumberToPoints(value) : "";
        string zeros = MyUtils.FillNumber(0, digits, true);
        // Takes away as many characters as the lit text has: with two digits, 7 leaves one dark
        // zero. A number longer than the display would give a negative length, so the limit of 0
        // leaves the dark text empty.
        dark.Text = zeros[..Math.Max(0, zeros.Length - lit.Text.Length)];
        // Both labels are anchored at their right end, so moving the dark one left by the width of
        // the lit text makes them meet.
        dark.Object.X = right - (lit.Text.Length > 0 ? lit.Width : 0);
    }

    protected override void OnCreated()
    {
        Trans.Localizer.Localized += Rewrite;
        Rewrite();
    }

    /// <summary>
    /// The localizer would otherwise keep calling Rewrite on a destroyed component.
    /// </summary>
    protected override void OnDestroyed() => Trans.Localizer.Localized -= Rewrite;

    void Rewrite() => Show(shown);

    public void CountUpTo(int number)
    {
        Show(null);
        // The cast cuts off decimals, so half of 75 shows as 37 on the way up.
        Object.Animate(Motion.Long, share => Show((int)(number * share)));
    }

    /// <param name="digits">The number of digits of the largest number.</param>
    public static DisplayObject Create(Func<string> caption, float width, int digits, SKColor light)
    {
        var style = Typography.Number with { Size = 23 };
        var dark = new Label { Style = style, Color = light.WithAlpha(0x26) };
        var lit = new Label { Style = style, Color = light };
        dark.Pivot = lit.Pivot = Pivots.Right;
        float right = width / 2 - 12;
        return new DisplayObject("Number")
        {
            Components = { new DigitalNumber(dark, lit, right, digits) },
            Children =
            {
                new("Glass")
                {
                    Components =
                    {
                        new Frame(width, Height, 8) { Color = new(0xFF0B0E0D), BorderColor = new(0x50FFFFFF), BorderWidth = 2 },
                    },
                },
                Texts.Line(caption, Typography.Caption, Palette.Ivory, width).At(0, Height / 2 + 13),
                new("Dark") { X = right, Components = { dark } },
                new("Lit") { X = right, Components = { lit } },
            },
        };
    }
}
