using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Desktop;

/// <summary>The engine's widgets to press, drag, type and scroll in.</summary>
static class WidgetsScene
{
    static readonly SKColor Ivory = new(0xF4EFE3FF >> 8 | 0xFF000000u), Brass = new(0xFFD9A441);

    public static DisplayObject Create()
    {
        var title = new Label("Zorvanta", 64, TextWeight.Bold) { Color = Ivory };
        var list = new DisplayObject("Rows");
        for (int i = 0; i < 30; i++)
            list.Children.Add(new DisplayObject($"Row {i}")
            {
                X = 180,
                Y = -30 - i * 60,
                Components = { new Frame(340, 52, 12) { Color = new SKColor(255, 255, 255, 18) } },
                Children = { new() { Components = { new Label($"Row {i + 1}", 20) { Color = Ivory } } } },
            });
        var scroll = new ScrollView(360, 400, list);
        return new DisplayObject("Widgets")
        {
            Components = { new Frame(4000, 4000) { Color = new SKColor(0xFF14382E) } },
            Children =
            {
                new("Title") { Y = 290, Components = { title } },
                Button("Press me", -280, 140, () => title.Object.ScaleTo(1.1f, 0.25f, Ease.OutBack).Finished = () => title.Object.ScaleTo(1, 0.2f)),
                new("Slider") { X = -280, Y = 40, Components = { new Slider { Color = Brass } } },
                new("Input")
                {
                    X = -280,
                    Y = -60,
                    Components = { new Frame(340, 56, 14) { Color = new SKColor(0, 0, 0, 70) } },
                    Children = { new() { Components = { new TextInput { Width = 300, Placeholder = "Type here", Color = Ivory } } } },
                },
                new("List") { X = 240, Y = -20, Components = { new Panel(), scroll }, Children = { list } },
                new("Bar") { X = 440, Y = -20, Components = { new ScrollBar(scroll, 400, 8) { Color = Brass } } },
            },
        };
    }

    static DisplayObject Button(string text, float x, float y, Action clicked)
    {
        var button = new DisplayObject(text) { X = x, Y = y };
        button.Add(new Frame(240, 68, 34) { Color = Brass, ShadowColor = new SKColor(0, 0, 0, 90) });
        button.Add(new TouchArea { Clicked = clicked, Pressed = isDown => button.ScaleTo(isDown ? 0.95f : 1, 0.06f) });
        button.Children.Add(new DisplayObject { Components = { new Label(text, 24, TextWeight.SemiBold) { Color = new SKColor(0xFF2B1D0E) } } });
        return button;
    }
}
