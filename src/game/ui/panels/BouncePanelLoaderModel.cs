/*
 * Starts the panel at a height of 800 and lets it bounce down to (0, 0). The inherited Hide sends
 * it back up.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Ui;

/// <summary>Drops in from above.</summary>
public sealed class BouncePanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName)
{
    public override SKPoint InitialPosition => new(0, 800);
    public override float AnimationTime => 0.8f;

    protected internal override void Show(DisplayObject panel) => panel.MoveTo(0, 0, AnimationTime, Ease.OutBounce);
}
