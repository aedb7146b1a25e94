using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>A hint for a player's first shot. It is shown once, and no more once it has been hidden.</summary>
public sealed class TipView(Frame box, Label label) : Component, IShotControl
{
    bool hasBeenShown;

    public string Text
    {
        set
        {
            label.Text = value;
            box.Width = label.TextWidth + 2 * Measures.Margin;
        }
    }

    public void Show()
    {
        if (hasBeenShown) return;
        hasBeenShown = Object.IsActive = true;
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Long);
    }

    public void Hide()
    {
        hasBeenShown = true;
        if (Object.IsActive) Object.FadeTo(0, Motion.Short).Finished = () => Object.IsActive = false;
    }
}
