using SkiaSharp;

namespace Zorvanta.Game.Ui;

/// <summary>Stands in its place at once and leaves what it doesn't cover in sight.</summary>
public sealed class NoAnimationNoHidePrevPanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName)
{
    public override SKPoint InitialPosition => default;
    public override bool HasToHideLowerPanels => false;
    public override float AnimationTime => 0.1f;
}
