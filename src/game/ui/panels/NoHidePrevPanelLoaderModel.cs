namespace Zorvanta.Game.Ui;

/// <summary>Slides in from below. What it doesn't cover stays visible.</summary>
public sealed class NoHidePrevPanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName)
{
    public override bool HasToHideLowerPanels => false;
}
