using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Ui;

/// <summary>One opening of a panel: which one, and how it comes, goes and treats what is below it.</summary>
public abstract class PanelLoaderModel(string resourceName)
{
    public string ResourceName => resourceName;

    /// <summary>Where the panel is attached; beside the scene's main screen when none.</summary>
    public DisplayObject? Parent { get; set; }

    /// <summary>The panel itself, from its opening until it is destroyed.</summary>
    public DisplayObject? Panel { get; internal set; }

    /// <summary>Where the panel starts from, and leaves to.</summary>
    public virtual SKPoint InitialPosition => new(0, -900);

    public virtual bool HasToHideLowerPanels => true;

    /// <summary>Called when the player closes the panel, in whatever way.</summary>
    public Action? Closed { get; set; }

    /// <summary>In seconds.</summary>
    public virtual float AnimationTime => 0.5f;
    public virtual float AnimationBackTime => 0.2f;

    /// <summary>The panel is on its way over what it will hide.</summary>
    internal bool IsEntering { get; set; }

    /// <summary>Keeps clicks from what the panel will cover while it is still on its way.</summary>
    internal DisplayObject? Shield { get; set; }

    protected internal virtual void Show(DisplayObject panel) => panel.MoveTo(0, 0, AnimationTime, Ease.InOutCubic);

    protected internal virtual void Hide(DisplayObject panel) =>
        panel.MoveTo(InitialPosition.X, InitialPosition.Y, AnimationBackTime, Ease.InOutCubic);

    /// <summary>What is below goes out of sight.</summary>
    protected internal virtual void HideLower(DisplayObject lower) => lower.FadeTo(0, AnimationTime, Ease.InCubic);

    /// <summary>What is below comes back into sight.</summary>
    protected internal virtual void ShowLower(DisplayObject lower) => lower.FadeTo(1, AnimationBackTime, Ease.OutCubic);
}
