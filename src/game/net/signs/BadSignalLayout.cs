using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Net;

static class BadSignalLayout
{
    public const float ShownY = -330, HiddenY = -430;

    public static DisplayObject Build()
    {
        var container = Icons.Create(Icons.Offline, 44, Palette.Brass).Named("Container").At(0, HiddenY);
        container.Alpha = 0;
        var lag = Texts.Small(() => "").At(0, 36);
        container.Add(lag);
        return new DisplayObject("Bad Signal")
        {
            Depth = Depths.BadSignal,
            Components = { new Panel(), new BadSignalView { Container = container, Lag = lag.Get<Label>()! } },
            Children = { container },
        };
    }
}
