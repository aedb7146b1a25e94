using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>
/// The players shown now, in lists and on profiles. The server reports when one of them connects, disconnects, starts a match or
/// changes the game. Each <see cref="PlayerInSight"/> adds one of them.
/// </summary>
public sealed class PlayersInSight
{
    /// <summary>Milliseconds before the server is notified, so that a list with many rows causes a single request.</summary>
    const int Moment = 200;

    readonly PlayerInfoManager players;
    readonly ISmartfoxServerMediator server;
    readonly MyTimer timer;
    readonly List<string> ids = [];
    int telling, lists;

    public PlayersInSight(PlayerInfoManager players, ISmartfoxServerMediator server, MyTimer timer, ISession session)
    {
        (this.players, this.server, this.timer) = (players, server, timer);
        session.LoggedIn.Add(_ =>
        {
            if (ids.Count + lists == 0) return;
            Tell();
            // Their names and avatars may have changed, too.
            players.RequestPlayerInfoByIds([.. ids.Distinct()], PlayerInfoManager.NEW_TERM_DATA);
        });
    }

    /// <summary>Sent with the players who have come online while a list of online players is open.</summary>
    public Signal<IReadOnlyList<PlayerOnlineListData>> Arrived { get; } = new();

    public void Add(string playerId)
    {
        ids.Add(playerId);
        TellLater();
    }

    public void Remove(string playerId)
    {
        ids.Remove(playerId);
        TellLater();
    }

    /// <summary>Called when a list of online players opens or closes.</summary>
    public void WatchList(bool isOpen)
    {
        lists += isOpen ? 1 : -1;
        TellLater();
    }

    internal void Hear(PlayersInSightResponse news)
    {
        foreach (string entry in news.Seen)
            if (entry.Split('|') is [var id, var status, var zone]) players.UpdatePresence(id, status, zone);
        if (news.Newcomers.Count > 0) Arrived.Send(news.Newcomers.ConvertAll(PlayerOnlineListData.Read));
    }

    void TellLater()
    {
        timer.ClearTimeout(telling);
        telling = timer.SetTimeout(Tell, Moment, persistent: true);
    }

    void Tell() => server.RequestPlayersInSight(new()
    {
        // If there are too many, the players in the topmost panel count. They were added last.
        Ids = [.. ids.Distinct().TakeLast(PlayersInSightRequest.MostIds)],
        SeesList = lists > 0,
    });
}
