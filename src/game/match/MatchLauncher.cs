using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

public sealed class MatchLauncher(
    IPlayerManager playerManager,
    ITurnManager turnManager,
    IActionProvider actionProvider,
    IResyncronizer resyncronizer,
    IMatchStatusManager matchStatusManager,
    ISceneController sceneController) : IMatchLauncher
{
    public void Launch(IMatch match)
    {
        playerManager.ResetPlayers();
        turnManager.Reset();
        actionProvider.Reset();
        resyncronizer.Reset();
        matchStatusManager.Reset();
        foreach (var player in match.Players) playerManager.AddPlayer(player);
        match.Active();
        sceneController.GoToMatch();
    }

    public void LaunchResyncronized(OnlineMatch match)
    {
        match.SetAsResyncronized();
        Launch(match);
    }
}
