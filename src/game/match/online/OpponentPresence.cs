using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Keeps track of which opponents are at the table, and tells the player when one leaves or returns.</summary>
public sealed class OpponentPresence(
    MatchManager matchManager, ISceneController sceneController, INotificationPanelLauncher notifications)
{
    public void Leave(GamePlayer player)
    {
        if (player.IsOnlineUser()) Tell(Trans.Game.opponent_left, player);
        player.SetAsDisconnectedUser();
    }

    public void Return(GamePlayer player)
    {
        if (!player.IsDisconnectedUser()) return;
        player.SetAsOnlineUser();
        Tell(Trans.Game.opponent_back, player);
    }

    /// <summary>
    /// Shows a toast, but only during a match. After it everybody leaves, and joining the next match isn't a return.
    /// </summary>
    void Tell(string text, GamePlayer player)
    {
        if (sceneController.IsCurrentScene(MatchScenes.Match) && matchManager.Match is { IsRunning: true })
            notifications.Toast(Trans.Vars(text, ("player", player.ShownName())));
    }
}
