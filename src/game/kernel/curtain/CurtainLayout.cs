using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Kernel;

static class CurtainLayout
{
    /// <summary>Wider and higher than any window's view, so that it needs no fitting.</summary>
    const float Width = 4096, Height = 2304;

    public static DisplayObject Build() => new("Curtain")
    {
        Depth = 1000,
        Components =
        {
            new Panel(),
            new Frame(Width, Height) { Color = new SKColor(0x12, 0x1A, 0x22), BottomColor = new SKColor(0x0A, 0x0F, 0x15) },
            new TouchArea(),
            new SceneTransitionView(),
        },
    };
}
