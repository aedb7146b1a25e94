using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>
/// Runs when the server has rejected the result that this client reported, and taken the player out of the match. Replaces the
/// player's data with that of the server.
/// </summary>
public sealed class OnMatchCheatResponseCommand(
    ISession session, MatchManager matchManager, ISceneController sceneController, INotificationPanelLauncher notifications,
    Notices notices, ISerializer serializer) : MessageCommand<MatchCheatResponse>
{
    protected override void Run(MatchCheatResponse response)
    {
        if (session.Player is not { } player) return;
        session.SavePlayer(player.With(serializer.Deserialize<PlayerDto>(response.PlayerData)));

        bool isPlaying = sceneController.IsCurrentScene(MatchScenes.Match)
            && matchManager.Match?.Id == response.MatchId;
        if (isPlaying)
        {
            matchManager.Match!.End();
            sceneController.Go(LobbyScenes.Home);
        }
        string notice = Trans.Vars(
            Trans.Notifications.cheat_notification, ("username", player.Username), ("match_id", response.MatchId));
        notifications.Prompt(notice);
        notices.Give(notice);
    }
}
