using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Ends the running match. An online match isn't over here until the server has sent its result.</summary>
public sealed class MatchFinisher(
    MatchManager matchManager, PlayerManager playerManager, ISession session, IMatchServer server,
    ISceneController sceneController, MatchEndings endings, INotificationPanelLauncher notifications)
{
    readonly AbstractMatch? match = matchManager.Match;
    MatchResult? played;
    string playedReason = "";

    /// <summary>
    /// Ends the match. Only the first result counts, because players may agree on a draw while the last shot is still running.
    /// </summary>
    /// <param name="reason">An explanation of the last shot, if it needs one.</param>
    public void Finalize(MatchResult matchResult, string reason = "")
    {
        if (match is not { IsRunning: true } || played != null) return;
        (played, playedReason) = (matchResult, reason);
        if (match.IsOffline())
        {
            Finish(new(matchResult, match) { Reason = reason });
            return;
        }
        TellServer(matchResult);
        HearServer();
    }

    public void FinalizeWithDraw() => Finalize(new([.. match?.Players ?? []], []));

    /// <summary>
    /// Ends the match if the server has sent its result. This may have happened before the match scene was open.
    /// </summary>
    public void HearServer()
    {
        if (match is not { IsRunning: true } || endings.Find(match) is not { } ended) return;
        // The server already knows how the last shot ends, but here the balls are still rolling.
        if (played == null && ended.HasLastShot) return;
        var result = new MatchResult(Seats(ended.FirstPositionNames), Seats(ended.SecondPositionNames));
        if (played == null) TellServer(result);
        Finish(new(result, match)
        {
            Booked = ended,
            Reason = Explain(ended),
        });
    }

    /// <summary>Leaves the match for the lobby. An online match is lost.</summary>
    public void QuitMatch()
    {
        if (match?.IsOnline() == true) server.RequestQuitMatch();
        match?.Leave();
        // Toasts about the match no longer matter to the player.
        notifications.ForceCloseToast();
        sceneController.Go(LobbyScenes.Home);
    }

    /// <summary>
    /// Sends the server the result that was seen here. The server compares it with its own, and deletes its notifications about
    /// the match.
    /// </summary>
    void TellServer(MatchResult result)
    {
        server.RequestMatchResult(new MatchResultRequest
        {
            FirstPositionNames = Names(result.FirstPositionPlayers),
            SecondPositionNames = Names(result.SecondPositionPlayers),
        });

        static List<string> Names(IEnumerable<GamePlayer> players) => [.. players.Select(player => player.Username)];
    }

    void Finish(MatchFinishInfo info)
    {
        info.Match.End();
        if (session.Player is { } player)
        {
            var (coins, points) = info.GetEarnings(player);
            player.AddCoins(coins);
            player.IncreaseScore(points);
        }
        matchManager.Finished.Send(info);
    }

    string Explain(MatchEndedResponse ended) => ended.Reason switch
    {
        MatchEndedResponse.PLAYER_LEFT => string.Join(' ', Seats(ended.SecondPositionNames)
            .Where(player => !player.IsHuman())
            .Select(player => Trans.Vars(Trans.Game.opponent_gave_up, ("player", player.ShownName())))),
        MatchEndedResponse.NOBODY_PLAYS => Trans.Game.nobody_plays,
        _ => playedReason,
    };

    List<GamePlayer> Seats(IEnumerable<string> names) => [.. names.Select(playerManager.GetPlayerByName).OfType<GamePlayer>()];
}
