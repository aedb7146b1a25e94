using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

public sealed class MatchFinisher(
    IMatchManager matchManager, ISceneController sceneController, Dispatcher dispatcher) : IMatchFinisher
{
    public void Finalize(IMatchResult matchResult)
    {
        if (matchManager.Match is { } match)
            dispatcher.Dispatch(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH, new MatchFinishInfo(matchResult, match));
    }

    public void FinalizeWithDraw()
    {
        var result = new MatchResult();
        foreach (var player in matchManager.Match?.Players ?? []) result.AddFirstPosition(player);
        Finalize(result);
    }

    public void QuitMatch()
    {
        if (matchManager.Match?.IsOnline() == true) dispatcher.Dispatch(GameFlowEvents.GAME_COMUNICATE_QUIT_MATCH);
        sceneController.GoToHome();
    }
}
