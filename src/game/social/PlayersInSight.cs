using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>
/// Whom the player sees now, in lists and on profiles. The server tells of them when they come, go, sit down or change the
/// game; <see cref="PlayerInSight"/> says who is one of them.
/// </summary>
public sealed class PlayersInSight
{
    /// <summary>Milliseconds in which a list has made its rows.</summary>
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
            // They may have other names and faces, too.
            players.RequestPlayerInfoByIds([.. ids.Distinct()], PlayerInfoManager.NEW_TERM_DATA);
        });
    }

    /// <summary>Players have come online while somebody looks at the list of them.</summary>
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

    /// <summary>A list of those who are online is open, or isn't any more.</summary>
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
        // Panels may lie over others: the upper ones count.
        Ids = [.. ids.Distinct().TakeLast(PlayersInSightRequest.MostIds)],
        SeesList = lists > 0,
    });
}
