using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Takes the players to the table.</summary>
public sealed class MatchLauncher(
    PlayerManager playerManager,
    TurnManager turnManager,
    ActionProvider actionProvider,
    MatchSessionConfigurator configurator,
    ISceneController sceneController)
{
    public void Launch(AbstractMatch match)
    {
        // Meanwhile the player may have begun to set up another one.
        configurator.TakeUp(match);
        playerManager.ResetPlayers();
        turnManager.Reset();
        actionProvider.Reset();
        foreach (var player in match.Players) playerManager.AddPlayer(player);
        match.Active();
        sceneController.Go(MatchScenes.Match);
    }

    /// <summary>Goes to a match that is running already and still has to be caught up with.</summary>
    public void LaunchResyncronized(OnlineMatch match)
    {
        match.SetAsResyncronized();
        Launch(match);
    }
}
