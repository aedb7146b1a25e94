using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Launches a match: seats its players and opens the match scene.</summary>
public sealed class MatchLauncher(
    PlayerManager playerManager,
    TurnManager turnManager,
    ActionProvider actionProvider,
    MatchSessionConfigurator configurator,
    ISceneController sceneController)
{
    public void Launch(AbstractMatch match)
    {
        // The player may have begun to set up another match meanwhile.
        configurator.TakeUp(match);
        playerManager.ResetPlayers();
        turnManager.Reset();
        actionProvider.Reset();
        foreach (var player in match.Players) playerManager.AddPlayer(player);
        match.Active();
        sceneController.Go(MatchScenes.Match);
    }

    /// <summary>Launches a match that is already running and still has to be restored.</summary>
    public void LaunchResyncronized(OnlineMatch match)
    {
        match.SetAsResyncronized();
        Launch(match);
    }
}
