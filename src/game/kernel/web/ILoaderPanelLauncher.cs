namespace Zorvanta.Game.Kernel;

/// <summary>The sign that the player has to wait.</summary>
public interface ILoaderPanelLauncher
{
    void Show();
    void Hide();
}
