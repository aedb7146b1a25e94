using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The text in place of an empty list: that it is loading, or why it is empty.</summary>
sealed class ListNote
{
    /// <summary>Seconds before the list is said to be loading. Most answers arrive earlier.</summary>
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
        text.Alpha = 0;
        text.FadeTo(1, Motion.Short).Delay = Patience;
    }

    /// <param name="why">Why the list is empty. Null hides the text.</param>
    /// <param name="caption">The caption of a button that leads to something that would fill the list.</param>
    public void Say(Func<string>? why, Func<string>? caption = null, Action? lead = null)
    {
        go = lead;
        way.IsActive = caption != null;
        if (caption != null) way.SetCaption(caption);
        text.StopTween(TweenKind.Alpha);
        text.Alpha = 1;
        text.IsActive = why != null;
        if (why != null) text.Get<LocalizedText>()!.Text = why;
    }
}
