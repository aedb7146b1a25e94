namespace Zorvanta.Game.Ui;

/// <summary>Slides in from below, over everything.</summary>
public sealed class DefaultPanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName);
