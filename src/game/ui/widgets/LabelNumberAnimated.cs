using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Game.Ui;

/// <summary>Shows a number on the object's label, and counts up to a new one.</summary>
public sealed class LabelNumberAnimated : Component
{
    Tween? count;
    int? shown;

    public int AnimationMillis { get; init; } = 500;

    /// <summary>Whether the label also counts down. Otherwise it keeps the highest number.</summary>
    public bool AllowReverse { get; init; }

    /// <summary>Counts to a number. The first number appears without animation.</summary>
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
