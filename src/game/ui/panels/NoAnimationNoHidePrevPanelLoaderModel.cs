using SkiaSharp;

namespace Zorvanta.Game.Ui;

/// <summary>Appears without an animation. What it doesn't cover stays visible.</summary>
public sealed class NoAnimationNoHidePrevPanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName)
{
    public override SKPoint InitialPosition => default;
    public override bool HasToHideLowerPanels => false;
    public override float AnimationTime => 0.1f;
}
