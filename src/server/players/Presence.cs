using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;

namespace Zorvanta.Server.Players;

/// <summary>
/// Notifies clients when players on their screen log in or out, join a match or change the zone. Each client is updated once a
/// second. The updates are spread over that second, so that ten thousand of them never block the server.
/// </summary>
sealed class Presence(GameServer server, TimeProvider time) : IFeature
{
    /// <summary>How many log-ins are remembered; more than there are in a second.</summary>
    const int MostArrivals = 1000;

    readonly Dictionary<Session, Sight> sights = [];
    readonly Queue<Session> turns = [];

    /// <summary>The last log-ins. <see cref="forgotten"/> counts those that were removed.</summary>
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
        // A client that stopped for a moment is still in the queue.
        if (isNew && !turns.Contains(session)) turns.Enqueue(session);
        // The client's data may be outdated, so update it at once.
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

    /// <param name="zone">The zone of the client that asks. House players appear to be in every zone.</param>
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

    /// <summary>The players that a client shows, and what it was last told about them.</summary>
    sealed class Sight(bool seesList)
    {
        public bool SeesList => seesList;

        public Dictionary<long, (string Status, string Zone)> Seen { get; } = [];

        /// <summary>The number of log-ins at the last update.</summary>
        public int Arrivals { get; set; }
    }

    sealed record Arrival(long Player, string Zone)
    {
        /// <summary>Loaded when first needed.</summary>
        public long? Points { get; set; }
    }
}
