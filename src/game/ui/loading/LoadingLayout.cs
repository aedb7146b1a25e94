/*
 * Builds the waiting sign, a frame with two balls, which stays inactive until its view shows it.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Ui;

static class LoadingLayout
{
    public static DisplayObject BuildLoader()
    {
        // The view and the tree must get the same two objects, since the view moves the balls that
        // the tree draws.
        var (white, red) = (Marks.WhiteBall(), Marks.RedBall());
        var loader = new DisplayObject("Loader")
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
        };
        // Comes last, when both balls are already children that the recursion can reach.
        LayerHelper.SetLayerRecursively(loader, LayerHelper.TRANSITION_PANEL);
        return loader;
    }
}
