namespace Zorvanta.Game.Ui;

/// <summary>Slides in from below and leaves what it doesn't cover in sight.</summary>
public sealed class NoHidePrevPanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName)
{
    public override bool HasToHideLowerPanels => false;
}
