using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

static class LoadingLayout
{
    public static DisplayObject BuildLoader()
    {
        var (white, red) = (Marks.WhiteBall(), Marks.RedBall());
        return OnTop(new DisplayObject("Loader")
        {
            IsActive = false,
            Depth = Depths.Loading,
            Components =
            {
                new Panel(),
                new Frame(170, 110, 55)
                {
                    Color = new SKColor(0xC0071619),
                    BorderColor = Palette.Edge,
                    ShadowColor = Palette.Shadow,
                },
                new LoaderWidgetView { BallA = white, BallB = red },
            },
            Children = { white, red },
        });
    }

    public static DisplayObject BuildProgress()
    {
        var bar = ProgressBar.Create(542, 22);
        return OnTop(new DisplayObject("Loading")
        {
            IsActive = false,
            Depth = Depths.Loading,
            Components = { new Panel(), new LoadingWidgetView { Bar = bar.Get<ProgressBar>()! } },
            Children = { bar },
        });
    }

    static DisplayObject OnTop(DisplayObject root)
    {
        LayerHelper.SetLayerRecursively(root, LayerHelper.TRANSITION_PANEL);
        return root;
    }
}
