/*
 * Swaps the lower objects for the panel by fading instead of sliding, so the panel stands at its
 * final position from the start.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Ui;

/// <summary>Fades in, while everything below shrinks and fades out.</summary>
public sealed class AlphaPanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName)
{
    /// <summary>
    /// With the delay, the lower objects are gone after 0.41 seconds, before the loader deactivates
    /// them at 0.5.
    /// </summary>
    const float LowerTime = 0.4f;

    public override SKPoint InitialPosition => default;
    public override float AnimationBackTime => 0.5f;

    protected internal override void Show(DisplayObject panel)
    {
        panel.Alpha = 0;
        panel.FadeTo(1, AnimationTime, Ease.InOut).Delay = 0.1f;
    }

    /// <summary>
    /// The inherited version would only move the panel to where it already is.
    /// </summary>
    protected internal override void Hide(DisplayObject panel) => panel.FadeTo(0, AnimationBackTime, Ease.InOut);

    protected internal override void HideLower(DisplayObject lower)
    {
        lower.FadeTo(0, LowerTime, Ease.InOut).Delay = 0.01f;
        lower.ScaleTo(0.5f, LowerTime, Ease.InOutCubic).Delay = 0.01f;
    }

    protected internal override void ShowLower(DisplayObject lower)
    {
        // Undoes both changes of HideLower, alpha and scale.
        lower.FadeTo(1, LowerTime, Ease.InOut).Delay = 0.025f;
        lower.ScaleTo(1, LowerTime, Ease.InOutCubic).Delay = 0.025f;
    }
}
