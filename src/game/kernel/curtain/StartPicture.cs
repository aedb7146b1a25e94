using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Kernel;

/// <summary>What the player sees while the game starts, and on the curtain between the scenes: its name, over the three balls.</summary>
static class StartPicture
{
    const float BallSize = 46;

    public static DisplayObject Build(string name, string zone) => new DisplayObject(name) { Components = { new GameBackgroundView() } }.With(
        Layout.Row(14, Ball(0xFFF7F0E0, 0xFFC9B98F), Ball(0xFFF3C649, 0xFFB67F16), Ball(0xFFE0604F, 0xFF8E231B)).At(0, 232),
        Texts.Line(() => "Zorvanta", Typography.Display with { Size = 84 }, Palette.Ivory).At(0, 150),
        Texts.Line(() => Trans.GameTitle(zone), Typography.Heading, Palette.Brass).At(0, 88));

    static DisplayObject Ball(uint light, uint dark) => new("Ball")
    {
        Components =
        {
            new Frame(BallSize, BallSize, BallSize / 2) { Color = new SKColor(light), BottomColor = new SKColor(dark), ShadowColor = Palette.Shadow },
        },
        Children = { new("Shine") { X = -8, Y = 10, Components = { new Frame(14, 9, 4.5f) { Color = new SKColor(0xA8FFFFFF) } } } },
    };
}
