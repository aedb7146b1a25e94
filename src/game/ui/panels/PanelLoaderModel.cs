using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Ui;

/// <summary>Describes which panel to open, how it appears and disappears, and whether it hides what is below it.</summary>
public abstract class PanelLoaderModel(string resourceName)
{
    public string ResourceName => resourceName;

    /// <summary>The object to add the panel to. If null, the panel stands beside the scene's main screen.</summary>
    public DisplayObject? Parent { get; set; }

    /// <summary>The panel itself, from its opening until it is destroyed.</summary>
    public DisplayObject? Panel { get; internal set; }

    /// <summary>The position from which the panel slides in, and to which it returns when closed.</summary>
    public virtual SKPoint InitialPosition => new(0, -900);

    public virtual bool HasToHideLowerPanels => true;

    /// <summary>Called when the panel is closed, but not when it ends with its scene.</summary>
    public Action? Closed { get; set; }

    /// <summary>In seconds.</summary>
    public virtual float AnimationTime => 0.5f;
    public virtual float AnimationBackTime => 0.2f;

    /// <summary>Whether the panel is still sliding in over what it will hide.</summary>
    internal bool IsEntering { get; set; }

    /// <summary>Blocks clicks on what the panel hides, from the moment it starts to slide in.</summary>
    internal DisplayObject? Shield { get; set; }

    protected internal virtual void Show(DisplayObject panel) => panel.MoveTo(0, 0, AnimationTime, Ease.InOutCubic);

    protected internal virtual void Hide(DisplayObject panel) =>
        panel.MoveTo(InitialPosition.X, InitialPosition.Y, AnimationBackTime, Ease.InOutCubic);

    /// <summary>Fades out an object below the panel.</summary>
    protected internal virtual void HideLower(DisplayObject lower) => lower.FadeTo(0, AnimationTime, Ease.InCubic);

    /// <summary>Fades in an object below the panel.</summary>
    protected internal virtual void ShowLower(DisplayObject lower) => lower.FadeTo(1, AnimationBackTime, Ease.OutCubic);
}
