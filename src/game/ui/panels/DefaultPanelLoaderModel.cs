namespace Zorvanta.Game.Ui;

/// <summary>Slides in from below and hides everything under it.</summary>
public sealed class DefaultPanelLoaderModel(string resourceName) : PanelLoaderModel(resourceName);
