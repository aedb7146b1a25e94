using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Ui;

/// <summary>The sign that the player has to wait.</summary>
public interface ILoaderPanelLauncher
{
    bool IsShown { get; }

    /// <summary>Sent at each request, also if the sign is shown already.</summary>
    Signal Changed { get; }

    void Show();
    void Hide();
}
