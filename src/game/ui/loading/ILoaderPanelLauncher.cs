using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>Shows and hides the sign that the player has to wait.</summary>
public interface ILoaderPanelLauncher
{
    bool IsShown { get; }

    /// <summary>Sent by each call, even if the sign is already shown or hidden.</summary>
    Signal Changed { get; }

    void Show();
    void Hide();
}
