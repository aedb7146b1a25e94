using SDL;
using Zorvanta.Desktop.Window;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Headless;

namespace Zorvanta.Desktop.Tests;

public sealed class InputEventsTest
{
    [Fact]
    public void AClickReportedTwiceCountsOnce()
    {
        using var host = new HeadlessStage();
        int clicks = 0;
        host.Stage.Root.Add(new DisplayObject("Button")
        {
            Components = { new Frame(2000, 2000), new TouchArea { Clicked = () => clicks++ } },
        });
        host.Run(0.1);
        var events = new InputEvents();
        foreach (ulong milliseconds in (ulong[])[1000, 1001, 1200])
        {
            Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, milliseconds);
            Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, milliseconds);
        }
        host.Run(0.1);
        Assert.Equal(2, clicks);

        void Button(SDL_EventType type, ulong milliseconds)
        {
            var happened = new SDL_Event { type = (uint)type };
            happened.button = new SDL_MouseButtonEvent
            {
                type = type,
                timestamp = milliseconds * 1_000_000,
                button = 1,
                x = 100,
                y = 100,
            };
            events.Handle(happened, host.Stage.Input, 1);
        }
    }
}
