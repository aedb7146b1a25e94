using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

static class LoadingLayout
{
    // Over the curtain between the scenes.
    const int Depth = 1100;

    public static DisplayObject BuildLoader()
    {
        var (ivory, red) = (CreateBall(Palette.Ivory, new SKColor(0xFFC9B98F)), CreateBall(new SKColor(0xFFE0604F), new SKColor(0xFF8E231B)));
        return OnTop(new DisplayObject("Loader")
        {
            IsActive = false,
            Depth = Depth,
            Components =
            {
                new Panel(),
                new Frame(170, 110, 55) { Color = new SKColor(0xC0071619), BorderColor = Palette.Edge, ShadowColor = Palette.Shadow },
                new LoaderWidgetView { BallA = ivory, BallB = red },
            },
            Children = { ivory, red },
        });
    }

    public static DisplayObject BuildProgress()
    {
        var bar = ProgressBar.Create(542, 22);
        return OnTop(new DisplayObject("Loading")
        {
            IsActive = false,
            Depth = Depth,
            Components = { new Panel(), new LoadingWidgetView { Bar = bar.Get<ProgressBar>()! } },
            Children = { bar },
        });
    }

    static DisplayObject CreateBall(SKColor light, SKColor dark) => new("Ball")
    {
        Components = { new Frame(44, 44, 22) { Color = light, BottomColor = dark, ShadowColor = Palette.Shadow, ShadowSize = 8, ShadowDrop = 3 } },
        Children = { new("Light") { X = -7, Y = 9, Components = { new Frame(12, 8, 4) { Color = new SKColor(0xB0FFFFFF) } } } },
    };

    static DisplayObject OnTop(DisplayObject root)
    {
        LayerHelper.SetLayerRecursively(root, LayerHelper.TRANSITION_PANEL);
        return root;
    }
}
