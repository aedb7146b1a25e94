namespace Zorvanta.Game.Kernel;

/// <summary>The signs that the player has to wait: the busy loader and the loading bar.</summary>
public interface ILoaderPanelLauncher
{
    void Show();
    void Hide();
    void ShowLoading();
    void HideLoading();

    /// <param name="progress">From 0 to 1.</param>
    void UpdateLoadingProgress(float progress);
}
