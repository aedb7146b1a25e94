using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Challenges;

/// <summary>Explains a choice while the pointer is over it. All share one object that shows the text.</summary>
public sealed class HoverCustomChallengeView(Func<string> text, DisplayObject hoverObject) : Component
{
    const float Width = 360, Padding = 14;

    public static DisplayObject CreateHoverObject() => new("Tip")
    {
        IsActive = false,
        Components =
        {
            new Frame(Width, 0, Measures.RoundSmall)
            {
                Color = Palette.Night,
                BorderColor = Palette.Brass,
                ShadowColor = Palette.Shadow,
                ShadowSize = 16,
                ShadowDrop = 5,
            },
        },
        Children = { Texts.Create(() => "", Typography.Small, Palette.Ivory, Width - 2 * Padding) },
    };

    protected override void OnCreated() => Object.Get<TouchArea>()!.Hovered += Hover;

    void Hover(bool isOver)
    {
        hoverObject.IsActive = isOver;
        if (!isOver) return;
        hoverObject.Find("Text")!.Get<LocalizedText>()!.Text = text;
        var frame = hoverObject.Get<Frame>()!;
        frame.Height = hoverObject.Find("Text")!.Get<Label>()!.Height + 2 * Padding;
        var below = Object.ToStage.MapPoint(0, Object.Widget!.Box.Top);
        var place = hoverObject.Parent!.FromStage(below);
        (hoverObject.X, hoverObject.Y) = (place.X, place.Y - frame.Height / 2 - Measures.Near);
    }
}
