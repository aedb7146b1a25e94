using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>A speech bubble that shows for a few seconds what a player at the table says.</summary>
public sealed class SpeechBubble(Label label, Frame box) : Component
{
    const float Rise = 5, MoveTime = 0.3f, ShowTime = 4, Padding = 18, Height = 46, Widest = 340;

    DisplayObject? sign;
    float restY;

    public static DisplayObject Create(float x, float y)
    {
        var label = new Label { Style = Typography.Body, Color = Palette.Ink };
        var box = new Frame(100, Height, Height / 2)
        {
            Color = Palette.Ivory,
            ShadowColor = Palette.Shadow,
            ShadowSize = 10,
            ShadowDrop = 3,
        };
        return new DisplayObject("Bubble")
        {
            X = x,
            Y = y,
            IsActive = false,
            Components = { new SpeechBubble(label, box) { restY = y } },
            Children =
            {
                new("Tail")
                {
                    Y = Height / 2 - 2,
                    Rotation = 45,
                    Components = { new Frame(16, 16, 3) { Color = Palette.Ivory } },
                },
                new("Box") { Components = { box }, Children = { new("Text") { Components = { label } } } },
            },
        };
    }

    /// <param name="picture">A picture to show before the text.</param>
    public void Say(string text, DisplayObject? picture = null)
    {
        sign?.Destroy();
        sign = picture;
        float room = picture == null ? 0 : picture.Widget!.Width + Measures.Near;
        (label.Text, label.MaxWidth) = (text, 0);
        if (label.TextWidth > Widest) label.MaxWidth = Widest;
        (box.Width, box.Height) = (room + label.TextWidth + 2 * Padding, Math.Max(Height, label.Height + Padding));
        // Typed messages may be long. The bubble then grows downwards.
        box.Object.Y = (Height - box.Height) / 2;
        label.Object.X = room / 2;
        if (picture != null) box.Object.Add(picture.At(Padding + (picture.Widget!.Width - box.Width) / 2, 0));
        Object.IsActive = true;
        (Object.Y, Object.Alpha) = (restY - Rise, 0);
        Object.MoveTo(Object.X, restY, MoveTime, Ease.InOutExpo);
        Object.FadeTo(1, MoveTime).Finished = () =>
        {
            var leave = Object.FadeTo(0, MoveTime);
            leave.Delay = ShowTime;
            leave.Finished = () => Object.IsActive = false;
        };
    }
}
