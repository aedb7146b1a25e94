using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;

namespace Zorvanta.Server.Players;

/// <summary>
/// Tells who comes, goes, sits down or changes the game, and only those who look at him. Each of them has his turn once a
/// second, so that ten thousand take a little of every turn and not all of one.
/// </summary>
sealed class Presence(GameServer server, TimeProvider time) : IFeature
{
    /// <summary>More than come in a second.</summary>
    const int MostArrivals = 1000;

    readonly Dictionary<Session, Sight> sights = [];
    readonly Queue<Session> turns = [];

    /// <summary>The last ones, and how many there were before them.</summary>
    readonly Queue<Arrival> arrivals = [];
    int forgotten;
    long lastTurn = time.GetTimestamp();
    double due;

    public void Register(Requests requests) =>
        requests.OnZone<PlayersInSightRequest>(ExtensionRequestTypes.PLAYERS_IN_SIGHT_REQUEST, Look);

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        arrivals.Enqueue(new(account.Id, session.Zone));
        if (arrivals.Count <= MostArrivals) return;
        arrivals.Dequeue();
        forgotten++;
    }

    public void OnLogout(Session session) => sights.Remove(session);

    public void Advance()
    {
        due = Math.Min(turns.Count, due + turns.Count * time.GetElapsedTime(lastTurn).TotalSeconds);
        lastTurn = time.GetTimestamp();
        for (; due >= 1; due--)
        {
            var session = turns.Dequeue();
            if (!sights.TryGetValue(session, out var sight)) continue;
            turns.Enqueue(session);
            Tell(session, sight);
        }
    }

    void Look(Session session, PlayersInSightRequest request)
    {
        bool isNew = !sights.Remove(session, out var before);
        if (request.Ids.Count == 0 && !request.SeesList) return;
        var sight = new Sight(request.SeesList) { Arrivals = before is { SeesList: true } ? before.Arrivals : CountArrivals() };
        foreach (string id in request.Ids)
            if (long.TryParse(id, out long account)) sight.Seen[account] = before?.Seen.GetValueOrDefault(account) ?? default;
        sights[session] = sight;
        // One who has only looked away for a moment still has his turn.
        if (isNew && !turns.Contains(session)) turns.Enqueue(session);
        // What his game believes of them may be old.
        Tell(session, sight);
    }

    void Tell(Session session, Sight sight)
    {
        var news = new PlayersInSightResponse();
        foreach (var (player, told) in sight.Seen)
        {
            var now = Find(player, session.Zone);
            if (now == told) continue;
            sight.Seen[player] = now;
            news.Seen.Add($"{player}|{now.Status}|{now.Zone}");
        }
        if (sight.SeesList) news.Newcomers.AddRange(FindNewcomers(session, sight.Arrivals));
        sight.Arrivals = CountArrivals();
        if (news.Seen.Count + news.Newcomers.Count > 0)
            session.Respond(ExtensionRequestTypes.PLAYERS_IN_SIGHT_RESPONSE, news);
    }

    /// <param name="zone">Where somebody looks at him: the house's players are there, whatever is played.</param>
    (string Status, string Zone) Find(long player, string zone) =>
        server.FindSession(player) is { } session ? (session.Status, session.Zone)
        : server.House.Contains(player) ? (PlayerStatusDto.IDLE, zone)
        : (PlayerStatusDto.OFFLINE, "");

    IEnumerable<string> FindNewcomers(Session session, int known) =>
        from arrival in arrivals.Skip(known - forgotten)
        where arrival.Zone == session.Zone && arrival.Player != session.Account?.Id
        let newcomer = server.FindSession(arrival.Player)
        where newcomer?.Zone == arrival.Zone
        select $"{arrival.Player}|{arrival.Points ??= FindPoints(arrival)}|{newcomer.Status}";

    long FindPoints(Arrival arrival) =>
        server.Scores.Find([arrival.Player], arrival.Zone).GetValueOrDefault(arrival.Player);

    int CountArrivals() => forgotten + arrivals.Count;

    /// <summary>What a player sees, and what his game has been told of it.</summary>
    sealed class Sight(bool seesList)
    {
        public bool SeesList => seesList;

        public Dictionary<long, (string Status, string Zone)> Seen { get; } = [];

        /// <summary>How many had arrived when he was told last.</summary>
        public int Arrivals { get; set; }
    }

    sealed record Arrival(long Player, string Zone)
    {
        /// <summary>Known once somebody has asked.</summary>
        public long? Points { get; set; }
    }
}
