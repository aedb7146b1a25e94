using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>Counts the object's label up to a number.</summary>
public sealed class LabelNumberAnimated : Component
{
    Tween? count;
    int? shown;

    public int AnimationMillis { get; init; } = 500;

    /// <summary>Whether the label follows a number that falls; otherwise it keeps the highest.</summary>
    public bool AllowReverse { get; init; }

    /// <summary>The first number stands there at once.</summary>
    public void UpdateValue(int number)
    {
        if (shown is not { } from || Object.Stage == null)
        {
            ForceValue(number);
            return;
        }
        if (number < from && !AllowReverse) return;
        count?.Stop();
        count = Object.Animate(
            AnimationMillis / 1000f, share => Write(from + (int)Math.Round((number - (double)from) * share)), Ease.OutQuad);
    }

    public void ForceValue(int number)
    {
        count?.Stop();
        Write(number);
    }

    protected override void OnCreated() => Trans.Localizer.Localized += Rewrite;

    protected override void OnDestroyed() => Trans.Localizer.Localized -= Rewrite;

    void Rewrite()
    {
        if (shown is { } number) Write(number);
    }

    void Write(int number)
    {
        shown = number;
        if (Object.Get<Label>() is { } label) label.Text = MyUtils.NumberToPoints(number);
    }
}
