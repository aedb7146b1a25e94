using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Notes which opponents sit at the table themselves, and tells the player when that changes.</summary>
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
    /// After the match everybody goes his way, and whoever sits down to the next one isn't back from the one before.
    /// </summary>
    void Tell(string text, GamePlayer player)
    {
        if (sceneController.IsCurrentScene(MatchScenes.Match) && matchManager.Match is { IsRunning: true })
            notifications.Toast(Trans.Vars(text, ("player", player.ShownName())));
    }
}
