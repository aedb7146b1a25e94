using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Startup;

static class DeveloperLayout
{
    const float Width = 940, Height = 600, TextWidth = Width - 72, TextHeight = Height - 150;

    public static DisplayObject Build()
    {
        List<string> lines = [];
        var text = new ListView(TextWidth, TextHeight, usualHeight: 20, index => Line(lines[index])) { Gap = 0, FollowsEnd = true };
        var window = new DisplayObject("Window")
        {
            Components =
            {
                new Panel { Clip = SKRect.Create(-Width / 2, -Height / 2, Width, Height) },
                new Frame(Width, Height, Measures.Round) { Color = Palette.Night.WithAlpha(0xE8) },
                new TouchArea(),
            },
        };
        var view = new DebuggerTracerView(lines) { TextList = text, Window = window };
        DebugResyncView switches = null!;
        switches = new DebugResyncView
        {
            SendButton = Button("Sending", () => switches.SwitchSendMessages()),
            ReceiveButton = Button("Receiving", () => switches.SwitchReceiveMessages()),
        };
        window.With(
            new DisplayObject("Lines") { Components = { text } }.At(-8, (Height - TextHeight) / 2 - 16),
            Layout.Row(Measures.Gap,
                Button("Clear", view.Clear), Button("Disconnect", view.ForceDisconnection),
                switches.SendButton, switches.ReceiveButton).With(switches).At(0, 40 - Height / 2),
            Layout.Row(Measures.Gap,
                Button("Outlines", view.EnableDebugCamera), Button("No atlas", view.FindAtlases),
                Button("Clear assets", view.ClearAssets)).At(0, 94 - Height / 2));
        return new DisplayObject("Developer Console")
        {
            Depth = Depths.DeveloperConsole,
            Components = { new Panel(), view },
        }.With(
            window,
            Button("Console", view.Toogle).At(0, 350),
            new DisplayObject("FPS")
            {
                Components = { new Label { Style = Typography.Caption, Color = Palette.Green }, new FPS() },
            }.At(300, 350));
    }

    static DisplayObject Line(string text) => new("Line")
    {
        X = -TextWidth / 2,
        Components =
        {
            new Label
            {
                Text = text,
                Style = Typography.Caption,
                Color = Palette.Mist,
                Align = TextAlign.Left,
                Pivot = Pivots.Left,
                MaxWidth = TextWidth,
            },
        },
    };

    // Only developers see these captions, so they aren't translated.
    static DisplayObject Button(string text, Action clicked) =>
        Buttons.Create(ButtonLook.Quiet, () => text, clicked, 172, Measures.SmallButtonHeight).With(new ProtectDoubleClickView());
}
