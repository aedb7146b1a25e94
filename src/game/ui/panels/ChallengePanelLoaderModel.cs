using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Ui;

/// <summary>Waits out of sight: the panel's own view brings its contents in.</summary>
public sealed class ChallengePanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName)
{
    public override bool HasToHideLowerPanels => false;
    public override float AnimationTime => 0;
    public override float AnimationBackTime => 0.5f;

    protected internal override void Show(DisplayObject panel) { }
}
