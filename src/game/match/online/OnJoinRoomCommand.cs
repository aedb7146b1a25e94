using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>
/// Runs when the server has joined this client to the room of a match: a new one, or one that it left in the middle.
/// </summary>
public sealed class OnJoinRoomCommand(
    MatchSessionConfigurator configurator, MatchManager matchManager, MatchLauncher launcher, IMatchServer server,
    ISceneController sceneController, ISession session, AnalyticsManager analytics, MyTimer timer) : Command
{
    /// <summary>How long the waiting room shows the opponent, in milliseconds.</summary>
    const int LimboTime = 7000;

    const int LaunchDelay = 500;

    public override void Execute()
    {
        var table = (SfsRoom)Data!;
        var room = table.Variables;
        var player = session.Player!;
        configurator.SetUpOnlineMatch(room);
        var match = (OnlineMatch)configurator.GetMatch()!;
        bool isRunning = room.Get<int>(RoomVariables.ACTION_BUFFER_SIZE) > 1 ||
            room.Get<bool>(RoomVariables.INITIAL_STATUS_SENT + match.SeatOf(player)?.Username);
        sceneController.Require(MatchScenes.Match, () => IsSeated() && match.NeedsPlayer);
        matchManager.Joined.Send(match);
        if (isRunning)
        {
            launcher.LaunchResyncronized(match);
            return;
        }
        player.SubstractCoins(match.Venue?.Bet ?? 0);
        analytics.SendMatchStart(
            sceneController.IsCurrentScene(LobbyScenes.Limbo) ? AnalyticsEvents.USER_START_ONLINE_MATCH_FROM_LIMBO
            : sceneController.IsCurrentScene(MatchScenes.Match)
                ? AnalyticsEvents.USER_START_ONLINE_MATCH_FROM_REMATCH
            : AnalyticsEvents.USER_START_ONLINE_MATCH_FROM_CHALLENGE, match);
        // The stake is already paid, so the match opens even if the scene changes meanwhile.
        timer.SetTimeout(() =>
        {
            if (IsSeated()) launcher.Launch(match);
        }, sceneController.IsCurrentScene(LobbyScenes.Limbo) ? LimboTime : LaunchDelay, persistent: true);

        // The player may log out, or lose the connection and come back to the match another way.
        bool IsSeated() => session.Player != null && server.IsSeatedAt(table);
    }
}
