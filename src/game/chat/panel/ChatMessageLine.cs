using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Chat;

/// <summary>
/// Builds one message of a conversation, as high as its text. The player's own messages are on the right, others on the left.
/// </summary>
static class ChatMessageLine
{
    const float Padding = 10;

    /// <param name="nameColor">The colour of the sender's name. Null leaves the name out.</param>
    /// <param name="clicked">Called when the message is clicked. Null if it is no button.</param>
    public static DisplayObject Create(
        ChatMessage message, float width, Func<string> nameOfSender, SKColor? nameColor, Action? clicked = null)
    {
        bool isMine = message.IsMine;
        float most = width - 56 - 2 * Padding;
        var look = ButtonLook.Secondary;
        var text = Texts.Create(() => message.Message, Typography.Small, Palette.Ivory, 0, TextAlign.Left);
        var label = text.Get<Label>()!;
        if (label.TextWidth > most) label.MaxWidth = most;
        var ground = new DisplayObject("Ground")
        {
            Components =
            {
                new Frame(1, 1, Measures.Round)
                {
                    Color = clicked != null ? look.Bottom : isMine ? Palette.Lamp.WithAlpha(0xB0) : new SKColor(0x60000000),
                    BorderColor = clicked != null ? look.Border : new SKColor(0x18FFFFFF),
                },
            },
        };
        var line = new DisplayObject("Line")
        {
            X = isMine ? width / 2 : -width / 2,
            Components =
            {
                new Stack { Padding = Padding, Gap = 1, Align = 0, Ground = ground, Pivot = new(isMine ? 1 : 0, 0.5f) },
            },
            Children = { ground },
        };
        if (nameColor is { } color && !isMine)
            line.Add(Texts.Line(nameOfSender, Typography.Caption, color, most, TextAlign.Left));
        line.Add(text);
        if (message.IsRefused)
            line.Add(Texts.Line(() => Trans.Chat.not_delivered, Typography.Caption, Palette.Warning, most, TextAlign.Left));
        if (clicked != null) MakeButton(line, ground, clicked);
        return line;
    }

    static void MakeButton(DisplayObject line, DisplayObject ground, Action clicked)
    {
        var box = Stack.BoxOf(line);
        var light = new Frame(box.Width, box.Height, Measures.Round) { Color = new SKColor(0x1CFFFFFF) };
        var glow = new DisplayObject("Glow") { Alpha = 0, Components = { light } };
        ground.Add(glow);
        line.With(new TouchArea { Clicked = clicked }).With(new Button { Glow = glow }).With(new SoundButtonView());
    }
}
