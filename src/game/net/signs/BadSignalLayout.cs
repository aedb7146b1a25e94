/*
 * Builds the slow-connection warning, an offline icon and a small lag label in a framed container.
 * The container starts at alpha 0, and BadSignalView, which is given both the container and the
 * label, fades it in and out.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

static class BadSignalLayout
{
    const float Size = 40;

    public static DisplayObject Build()
    {
        // Starts empty; BadSignalView writes the milliseconds into it only when its developer
        // check holds, so that others see the icon alone.
        var lag = Texts.Small(() => "").At(0, 36);
        var container = new DisplayObject("Container")
        {
            Alpha = 0,
            // At the corner of the match's menu button, the only place where it never covers a pocket or the cue.
            Y = -308,
            Components =
            {
                new Frame(Size, Size, Size / 2)
                {
                    Color = Palette.Night,
                    BorderColor = Palette.Brass,
                    ShadowColor = Palette.Shadow,
                },
                new MyAnchors { LeftAnchor = 88 },
            },
            Children = { Icons.Create(Icons.Offline, 24, Palette.BrassLight), lag },
        };
        return new DisplayObject("Bad Signal")
        {
            Depth = Depths.BadSignal,
            Components = { new Panel(), new BadSignalView { Container = container, Lag = lag.Get<Label>()! } },
            Children = { container },
        };
    }
}
