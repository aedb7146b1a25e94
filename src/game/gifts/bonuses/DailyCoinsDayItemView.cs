/*
 * Draws one step of a bonus as a framed tile with the amount above, a heap of coins or a check
 * mark in the middle, and the step's name below. Build puts the parts together once, Render sets
 * their state, and Enter makes the tile pop up at the size that Render has chosen, so Render has
 * to come first.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>One step of a bonus: taken, current or still to come.</summary>
public sealed class DailyCoinsDayItemView : Component
{
    public const float Width = 128, Height = 178;

    /// <summary>
    /// Enlarged, a step reaches 64 * 1.14 = 73 to each side. Its neighbour's centre is 144 away and
    /// that tile reaches 64, so a gap of about 7 remains.
    /// </summary>
    const float LitScale = 1.14f, CoinSize = 38;

    /// <summary>The positions of the coins for each step. The later ones are on top.</summary>
    static readonly SKPoint[][] Heaps =
    [
        [new(0, 0)],
        [new(-13, 0), new(13, 0)],
        [new(0, 13), new(-15, -9), new(15, -9)],
        [new(-13, 13), new(13, 13), new(-13, -11), new(13, -11)],
        [new(-14, 14), new(14, 14), new(-27, -10), new(27, -10), new(0, -10)],
        [new(0, 29), new(-15, 9), new(15, 9), new(-29, -12), new(29, -12), new(0, -12)],
    ];

    readonly Label name, valueText;
    readonly DisplayObject heap, check;
    float scale = 1;

    DailyCoinsDayItemView(Label name, Label valueText, DisplayObject heap, DisplayObject check) =>
        (this.name, this.valueText, this.heap, this.check) = (name, valueText, heap, check);

    /// <param name="index">The number of the step, starting with 1.</param>
    public static DisplayObject Build(int index, Func<string> text)
    {
        var name = Texts.Line(text, Typography.Small, Palette.Mist, Width - 16).At(0, 66);
        var value = new Label { Style = Typography.Number, MaxWidth = Width - 16, ShrinkToFit = true };
        var check = new DisplayObject("Check")
        {
            Y = 4,
            Components = { new Frame(42, 42, 21) { Color = Palette.Green, ShadowColor = Palette.Shadow } },
            Children = { Icons.Create(Icons.Check, 26, Palette.Night) },
        };
        var heap = new DisplayObject("Coins") { Y = 4 };
        // The heap has as many coins as the step's number, from 1 to 6. Any other index is outside
        // the table and throws.
        foreach (var place in Heaps[index - 1]) heap.Add(Icons.Create(Icons.Coin, CoinSize)).At(place.X, place.Y);
        return new DisplayObject($"Step {index}")
        {
            Components =
            {
                new Frame(Width, Height, Measures.Round),
                new DailyCoinsDayItemView(name.Get<Label>()!, value, heap, check),
            },
            Children = { name, heap, check, new("Value") { Y = -62, Components = { value } } },
        };
    }

    /// <summary>
    /// Both flags can be true: when the player has already taken the coins of the current step, it
    /// keeps its highlight but shows the check mark and no amount.
    /// </summary>
    public void Render(int coins, bool isTaken, bool isToday)
    {
        // The amount of earlier steps isn't shown. Players who have become VIPs since then received less.
        valueText.Text = isTaken ? "" : MyUtils.NumberToPoints(coins);
        check.IsActive = isTaken;
        // Heap and check mark have the same position, so just one of them may be active.
        heap.IsActive = !isTaken;
        var frame = Object.Get<Frame>()!;
        (frame.Color, frame.BottomColor) = isToday ? (Palette.BrassLight, Palette.Brass)
            : isTaken ? (new(0x50000000), new SKColor(0x50000000)) : (Palette.Cloth, Palette.Slate);
        frame.BorderColor = isToday ? Palette.Ivory : Palette.Edge;
        frame.ShadowColor = isToday ? Palette.Shadow : SKColors.Transparent;
        name.Color = isToday ? Palette.Ink : Palette.Mist;
        valueText.Color = isToday ? Palette.Ink : Palette.BrassLight;
        // Only stored here. Enter applies it as the target of its animation.
        scale = isToday ? LitScale : 1;
    }

    public void Enter(float delay)
    {
        // The tile has to vanish at once, or it would be visible at full size until the delay is
        // over.
        Object.Scale = 0;
        Object.ScaleTo(scale, Motion.Long, Ease.OutBack).Delay = delay;
    }
}
