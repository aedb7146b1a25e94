using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>A short text above the object under the pointer.</summary>
public sealed class HoverTip(Frame ground, Label label, LocalizedText words) : Component
{
    const float Width = 360, Padding = 14;

    public static DisplayObject Create()
    {
        var text = Texts.Create(() => "", Typography.Small, Palette.Ivory, Width - 2 * Padding);
        var ground = new Frame(Width, 0, Measures.RoundSmall)
        {
            Color = Palette.Night,
            BorderColor = Palette.Brass,
            ShadowColor = Palette.Shadow,
            ShadowSize = 16,
            ShadowDrop = 5,
        };
        return new("Tip")
        {
            IsActive = false,
            Components = { ground, new HoverTip(ground, text.Get<Label>()!, text.Get<LocalizedText>()!) },
            Children = { text },
        };
    }

    public void Show(Func<string> text, DisplayObject subject)
    {
        Object.IsActive = true;
        words.Text = text;
        ground.Height = label.Height + 2 * Padding;
        var place = Object.Parent!.FromStage(subject.ToStage.MapPoint(0, subject.Widget!.Box.Top));
        (Object.X, Object.Y) = (place.X, place.Y - ground.Height / 2 - Measures.Near);
    }

    public void Hide() => Object.IsActive = false;
}
