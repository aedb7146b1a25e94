using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>The server has cancelled a match, and with it what the match had paid. Nobody plays it to its end.</summary>
public sealed class OnMatchCheatResponseCommand(
    ISession session, MatchManager matchManager, ISceneController sceneController, INotificationPanelLauncher notifications,
    IZoneConfiguration zone, ISfsSerializer sfsSerializer, ISerializer serializer) : Command
{
    public override void Execute()
    {
        if (session.Player is not { } player) return;
        var response = sfsSerializer.Deserialize(new MatchCheatResponse(), ((ExtensionResponse)Data!).Data);
        session.SavePlayer(new(serializer.Deserialize<PlayerDto>(response.PlayerData), zone.AppZone, player.SessionToken));

        bool isPlaying = sceneController.IsCurrentScene(SceneController.MATCH_SCENE_NAME) && matchManager.Match?.Id == response.MatchId;
        if (isPlaying) sceneController.GoToHome();
        notifications.Prompt(Trans.Vars(
            Trans.Notifications.cheat_notification, ("username", player.Username), ("match_id", response.MatchId)));
    }
}
