using Zorvanta.Contract.Players;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Asks players once to rate the game, after they have reached level 5 and just won an online match.</summary>
public sealed class RateManager(ISession session, ISmartfoxServerMediator server, IPanelLoader panelLoader)
{
    const int LeastLevel = 5;

    /// <summary>The player's id if they have won the last match and it was online.</summary>
    string? winner;

    public void Note(MatchFinishInfo info) =>
        winner = info.Match.IsOnline() && info.HasWon(session.Player) ? session.Player?.UserId : null;

    /// <summary>Called when the player enters the lobby.</summary>
    /// <returns>Whether the player is asked.</returns>
    public bool Ask()
    {
        bool isRightMoment = session.Player is { Level: >= LeastLevel } player && player.UserId == winner && !player.IamGuest()
            && player.UserRatings.googlePlayStatus != UserRatings.RATED;
        winner = null;
        if (!isRightMoment) return false;
        // Players who don't answer aren't asked again either.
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
