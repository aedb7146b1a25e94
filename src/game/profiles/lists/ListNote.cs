using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>What stands in place of a list: that it is on its way, or why it is empty.</summary>
sealed class ListNote
{
    /// <summary>Most answers are faster than the eye.</summary>
    const float Patience = 0.2f;

    readonly DisplayObject text = Texts.Create(() => "", Typography.Heading, Palette.Mist, 1).Named("Note");
    readonly DisplayObject way;
    Action? go;

    public ListNote() => way = Buttons.Primary(() => "", () => go?.Invoke(), 300).At(0, -76);

    public DisplayObject Create(float width)
    {
        text.Get<Engine.Widgets.Label>()!.MaxWidth = width;
        text.IsActive = false;
        return text.With(way);
    }

    public void Wait()
    {
        Say(() => $"{Trans.Words.LOADING}…");
        if (text.Stage == null) return;
        text.Alpha = 0;
        text.FadeTo(1, Motion.Short).Delay = Patience;
    }

    /// <param name="why">None when the list itself says all.</param>
    /// <param name="caption">That of a button to what would fill the list.</param>
    public void Say(Func<string>? why, Func<string>? caption = null, Action? lead = null)
    {
        go = lead;
        way.IsActive = caption != null;
        if (caption != null) way.SetCaption(caption);
        if (text.Stage != null) text.StopTween(TweenKind.Alpha);
        text.Alpha = 1;
        text.IsActive = why != null;
        if (why != null) text.Get<LocalizedText>()!.Text = why;
    }
}
