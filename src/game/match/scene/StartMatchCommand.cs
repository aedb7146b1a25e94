using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Opens the curtain on the game's table and begins the match, or goes on with one that runs already.</summary>
public sealed class StartMatchCommand(
    MatchManager matchManager, MatchStatusManager matchStatusManager, IMatchStatusHandle matchStatusHandle,
    ConnectionChecker connectionChecker, MatchFinisher matchFinisher, IMatchServer server, IFXManager fxManager, MyTimer timer) : Command
{
    public override void Execute()
    {
        var match = matchManager.Match ??
            throw new InvalidOperationException("[StartMatchCommand] The match scene is open, but no match has been set up.");
        if (match.IsOnline()) connectionChecker.Start();
        matchStatusManager.BindMatchStatusHandle(matchStatusHandle);
        timer.Defer(() =>
        {
            Dispatcher.Dispatch(SceneTransitionEvent.OPEN_ANIMATION);
            Dispatcher.Dispatch(GameFlowEvents.GAME_START_MATCH);
            if (match is OnlineMatch { IsResyncronized: true }) ResumeMatch();
            else BeginMatch(match);
            // The other one may have left before this table stood.
            timer.Defer(matchFinisher.HearServer);
        });
    }

    void ResumeMatch()
    {
        // Nobody should see the opening table, which is about to change.
        Dispatcher.Dispatch(SceneTransitionEvent.CLOSE_POSITION);
        timer.Defer(() => Dispatcher.Dispatch(CoreEvents.GAME_RESYNCRONIZE));
    }

    void BeginMatch(AbstractMatch match)
    {
        fxManager.Play(FXConst.MATCH_STARTING, 0.5f, unique: true);
        if (match.IsOnline()) server.RequestInitialAction();
        timer.Defer(() => Dispatcher.Dispatch(GameFlowEvents.GAME_REQUEST_INITIAL_STATUS));
    }
}
