/*
 * Fades a panel in and out at a fixed position. As it hides nothing, the loader adds no shield,
 * and Back works even during the fade.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Ui;

/// <summary>Fades in. Everything below stays visible behind the panel's veil.</summary>
public sealed class PopUpPanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName)
{
    public override SKPoint InitialPosition => default;
    public override bool HasToHideLowerPanels => false;
    public override float AnimationTime => Motion.Short;
    public override float AnimationBackTime => Motion.Short;

    protected internal override void Show(DisplayObject panel)
    {
        panel.Alpha = 0;
        panel.FadeTo(1, AnimationTime);
    }

    /// <summary>
    /// Lasts as long as the loader waits before it destroys the panel.
    /// </summary>
    protected internal override void Hide(DisplayObject panel) => panel.FadeTo(0, AnimationBackTime);
}
