using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>A hint for the first shot of somebody who has no points yet. Once it has been hidden, it is shown no more.</summary>
public sealed class TipView(Frame box, Label goal, Label hint) : View, IShotControl
{
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public Lesson Lesson { get; set; } = null!;

    /// <param name="goalText">What the game is about.</param>
    /// <param name="hintText">What the hand has to do.</param>
    public void Write(string goalText, string hintText)
    {
        (goal.Text, hint.Text) = (goalText, hintText);
        box.Width = Math.Max(goal.TextWidth, hint.TextWidth) + 2 * Measures.Margin;
    }

    public void Show()
    {
        if (Object.IsActive || Lesson.IsShootingKnown || Session.Player?.Points > 0) return;
        Object.IsActive = true;
        Object.Alpha = 0;
        Object.FadeTo(1, Motion.Long);
    }

    public void Hide()
    {
        Lesson.IsShootingKnown = true;
        if (Object.IsActive) Object.FadeTo(0, Motion.Short).Finished = () => Object.IsActive = false;
    }
}
