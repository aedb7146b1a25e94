using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Opens the curtain and begins the match, or restores a match that is already running.</summary>
public sealed class StartMatchCommand(
    MatchManager matchManager, MatchStatusManager matchStatusManager, IMatchStatusHandle matchStatusHandle,
    ConnectionChecker connectionChecker, MatchFinisher matchFinisher, Resyncronizer resyncronizer, GameContextBase game,
    IMatchServer server, SceneTransitionService curtain, IFXManager fxManager, MyTimer timer) : Command
{
    public override void Execute()
    {
        var match = matchManager.Match ??
            throw new InvalidOperationException("[StartMatchCommand] The match scene is open, but no match has been set up.");
        if (match.IsOnline()) connectionChecker.Start();
        matchStatusManager.BindMatchStatusHandle(matchStatusHandle);
        timer.Defer(() =>
        {
            // The curtain stays closed while a match is being restored, because the table is about to change.
            if (match is OnlineMatch { IsResyncronized: true }) resyncronizer.StartResyncronize();
            else BeginMatch(match);
            // The opponent may have left before this scene was open.
            timer.Defer(matchFinisher.HearServer);
        });
    }

    void BeginMatch(AbstractMatch match)
    {
        curtain.OpenAnimation();
        fxManager.Play(FXConst.MATCH_STARTING, 0.5f, unique: true);
        if (match.IsOnline()) server.RequestInitialAction();
        timer.Defer(game.BeginFirstTurn);
    }
}
