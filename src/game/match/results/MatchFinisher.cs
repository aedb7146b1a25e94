using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Match;

/// <summary>Ends the running match.</summary>
public sealed class MatchFinisher(
    MatchManager matchManager, StateMachine stateMachine, IMatchServer server, ISceneController sceneController,
    DailyPointsFlag dailyPoints, Dispatcher dispatcher)
{
    /// <summary>The first result counts: players may agree on a draw while the last shot still runs.</summary>
    public void Finalize(MatchResult matchResult)
    {
        if (stateMachine.IsMatchOver || matchManager.Match is not { } match) return;
        stateMachine.ChangeState(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH);
        dispatcher.Dispatch(GameFlowEvents.GAME_COMUNICATE_FINISH_MATCH, new MatchFinishInfo(matchResult, match)
        {
            PlayerWithoutPoints = dailyPoints.FindPlayerWithoutPoints(match.Venue?.Name),
        });
    }

    public void FinalizeWithDraw() => Finalize(new([.. matchManager.Match?.Players ?? []], []));

    /// <summary>The player leaves for home; an online match goes on without him.</summary>
    public void QuitMatch()
    {
        if (matchManager.Match?.IsOnline() == true) server.RequestQuitMatch();
        sceneController.GoToHome();
    }
}
