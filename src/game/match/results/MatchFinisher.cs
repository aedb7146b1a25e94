using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Match;

/// <summary>Ends the running match. An online match ends as the server says, and is over here when its word has come.</summary>
public sealed class MatchFinisher(
    MatchManager matchManager, PlayerManager playerManager, ISession session, IMatchServer server,
    ISceneController sceneController, MatchEndings endings, INotificationPanelLauncher notifications)
{
    readonly AbstractMatch? match = matchManager.Match;
    MatchResult? played;
    string playedReason = "";

    /// <summary>The first result counts: players may agree on a draw while the last shot still runs.</summary>
    /// <param name="reason">What the last shot was, when it needs a word.</param>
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

    /// <summary>The server has booked the match, or may have done so before this table stood.</summary>
    public void HearServer()
    {
        if (match is not { IsRunning: true } || endings.Find(match) is not { } ended) return;
        // The balls still roll to the end that the server knows already.
        if (played == null && ended.HasLastShot) return;
        var result = new MatchResult(Seats(ended.FirstPositionNames), Seats(ended.SecondPositionNames));
        if (played == null) TellServer(result);
        Finish(new(result, match)
        {
            Booked = ended,
            Reason = Explain(ended),
        });
    }

    /// <summary>The player leaves for home, and loses an online match.</summary>
    public void QuitMatch()
    {
        if (match?.IsOnline() == true) server.RequestQuitMatch();
        match?.Leave();
        // What was told about the match is nothing to him any more.
        notifications.ForceCloseToast();
        sceneController.Go(LobbyScenes.Home);
    }

    /// <summary>It compares, and needn't keep the news for the player any longer.</summary>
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
        MatchEndedResponse.COMPUTER_PLAYED => string.Join(' ', Seats(ended.SecondPositionNames)
            .Select(player => Trans.Vars(Trans.Game.computer_played, ("player", player.ShownName())))),
        _ => playedReason,
    };

    List<GamePlayer> Seats(IEnumerable<string> names) => [.. names.Select(playerManager.GetPlayerByName).OfType<GamePlayer>()];
}
