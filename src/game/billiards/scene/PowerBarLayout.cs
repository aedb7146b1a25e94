using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The power bar: a slot with a scale, and a handle that is pulled to the left like a cue.</summary>
static class PowerBarLayout
{
    const float Width = 480, Height = 46, Handle = 64, Inset = 6, Margin = 30;

    /// <summary>Beside the table the bar gets a larger touch area, so that a mouse near it doesn't turn the cue.</summary>
    public static void Arrange(DisplayObject place, bool isBeside) =>
        place.GetInTree<UiShotContainerView>().Single().Object.Get<TouchArea>()!.Size =
            isBeside ? new(Width + 2 * Margin, Height + 2 * Margin) : null;

    public static DisplayObject Build()
    {
        const float travel = Width - Handle - 2 * Inset;
        var fill = new Frame(Width - 2 * Inset, Height - 2 * Inset, Measures.RoundSmall) { FillFrom = FillFrom.Right, Fill = 0 };
        var bar = new DisplayObject("Power-Bar")
        {
            X = travel / 2,
            Components =
            {
                new Frame(Handle, Height + 8, Measures.Round)
                {
                    Color = Palette.BrassLight,
                    BottomColor = Palette.Brass,
                    BorderColor = new SKColor(0x60FFFFFF),
                    ShadowColor = Palette.Shadow,
                    ShadowSize = 8,
                },
                new TouchArea(),
                new Button(),
            },
            Children = { Icons.Create(Icons.Left, 26, Palette.Ink) },
        };
        var container = new DisplayObject("Ui-Power")
        {
            Components =
            {
                new Frame(Width, Height, Measures.Round)
                {
                    Color = new SKColor(0xD0101A1C),
                    BottomColor = new SKColor(0xD01B2A2C),
                    BorderColor = Palette.Edge,
                    ShadowColor = Palette.Shadow,
                },
                // Keeps a mouse beside the handle from aiming on the table.
                new TouchArea(),
                new UiShotContainerView(bar, fill, travel),
            },
            Children = { new("Power-Bg") { Components = { fill } } },
        };
        for (int tenth = 1; tenth < 10; tenth++)
        {
            container.Add(new DisplayObject("Mark")
            {
                X = (0.5f - tenth / 10f) * (Width - 2 * Inset),
                Components = { new Frame(2, tenth == 5 ? 20 : 10, 1) { Color = new SKColor(0x50F7F0E0) } },
            });
        }
        return container.With(bar);
    }
}
