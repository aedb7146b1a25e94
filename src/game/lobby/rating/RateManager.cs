using Zorvanta.Contract.Players;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Asks a player once what he thinks of the game: when he knows it well and has just won.</summary>
public sealed class RateManager(ISession session, ISmartfoxServerMediator server, IPanelLoader panelLoader)
{
    const int LeastLevel = 5;

    /// <summary>The id of whoever has won the last match, if it was online.</summary>
    string? winner;

    public void Note(MatchFinishInfo info) =>
        winner = info.Match.IsOnline() && info.HasWon(session.Player) ? session.Player?.UserId : null;

    /// <summary>The player comes home.</summary>
    /// <returns>Whether he is asked.</returns>
    public bool Ask()
    {
        bool isRightMoment = session.Player is { Level: >= LeastLevel } player && player.UserId == winner && !player.IamGuest()
            && player.UserRatings.googlePlayStatus != UserRatings.RATED;
        winner = null;
        if (!isRightMoment) return false;
        // Whoever doesn't want to answer isn't asked again either.
        session.Player!.UserRatings.googlePlayStatus = UserRatings.RATED;
        server.SendRateOnAndroid();
        panelLoader.Go(new PopUpPanelLoaderModel(RateAppView.RESOURCES_NAME));
        return true;
    }

    public void SendBadAppOpinion(string reason)
    {
        if (!string.IsNullOrWhiteSpace(reason)) server.SendBadRateOpinion(new() { Reason = reason });
    }
}
