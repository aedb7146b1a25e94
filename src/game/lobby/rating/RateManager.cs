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

    bool hasWonOnline;

    public void Note(MatchFinishInfo info) => hasWonOnline = info.Match.IsOnline() && info.HasWon(session.Player);

    /// <summary>The player comes home.</summary>
    /// <returns>Whether he is asked.</returns>
    public bool Ask()
    {
        bool isRightMoment = hasWonOnline && session.Player is { Level: >= LeastLevel } player && !player.IamGuest()
            && player.UserRatings.googlePlayStatus != UserRatings.RATED;
        hasWonOnline = false;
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
