using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Players;

/// <summary>Answers requests about players: their data, and who is online.</summary>
public sealed class PlayerDirectory(GameServer server, TimeProvider time) : IFeature
{
    /// <summary>
    /// How many players a client is kept up to date about. No screen shows more; beyond that, the client asks again after a
    /// while.
    /// </summary>
    const int MostAcquaintances = 1000;

    /// <summary>Listing more players than this takes milliseconds, so the list is reused for a while.</summary>
    const int FewPlayers = 1000;

    /// <summary>How many players are listed in one step.</summary>
    const int ListedAtOnce = 500;

    static readonly TimeSpan LifeOfLongList = TimeSpan.FromSeconds(1);

    static readonly Serializer Json = new();
    static readonly SfsSerializer Serializer = new();

    static readonly string[] Statuses =
        [PlayerStatusDto.IDLE, PlayerStatusDto.ONLINE_MATCH, PlayerStatusDto.OFFLINE_MATCH, PlayerStatusDto.SPECTATOR];

    readonly Dictionary<string, (long Begun, IEnumerator<byte[]?> Steps)> longLists = [];

    /// <summary>
    /// Updates for sessions that are still receiving an answer. Only the last one of each player is kept, so that frequent
    /// changes don't fill the memory.
    /// </summary>
    readonly Dictionary<Session, Dictionary<long, byte[]>> late = [];

    public void Register(Requests requests)
    {
        requests.OnZone<ObjectInfoRequest>(ExtensionRequestTypes.PLAYERS_INFO_REQUEST,
            (session, request) => Describe(session, request.Ids, server.Players.Find));
        requests.OnZone<ObjectInfoRequest>(ExtensionRequestTypes.PLAYERS_INFO_BY_USERNAME_REQUEST,
            (session, request) => Describe(session, request.Ids, server.Players.FindNamed));
        requests.OnZone<IdsUsernameMatchRequest>(ExtensionRequestTypes.PLAYERS_IDS_NAME_MATCH_REQUEST, Search);
        requests.OnZone(ExtensionRequestTypes.ONLINE_PLAYER_LIST_REQUEST, ListOnline);
        requests.OnZone(ExtensionRequestTypes.ONLINE_PLAYER_COUNT_REQUEST, CountOnline);
        requests.OnZone<PlayersInGameRequest>(ExtensionRequestTypes.PLAYERS_IN_GAME_REQUEST, CountInGame);
        requests.OnZone<UpdatePlayerStatusRequest>(ExtensionRequestTypes.UPDATE_PLAYER_STATUS_REQUEST, UpdateStatus);
    }

    public void OnLogout(Session session) => late.Remove(session);

    /// <summary>Sends a player's new name, avatar or status to all clients that may show them.</summary>
    internal void Announce(long account)
    {
        var player = server.Players.Find(account);
        var listeners = server.Sessions.Where(session => session.User != null && session.Acquaintances.Contains(account));
        foreach (var some in listeners.GroupBy(session => session.Zone))
        {
            byte[] news = Pack([player], some.Key);
            foreach (var session in some)
            {
                if (session.HasRest) TellLater(session, account, news);
                else session.Send(news);
            }
        }
    }

    /// <summary>Sends an update after the current answer, which may contain older data.</summary>
    void TellLater(Session session, long account, byte[] news)
    {
        if (!late.TryGetValue(session, out var untold))
        {
            late.Add(session, untold = []);
            session.Then(() =>
            {
                late.Remove(session);
                foreach (byte[] packet in untold.Values) session.Send(packet);
            });
        }
        untold[account] = news;
    }

    /// <summary>
    /// Sends all players in one answer, but reads each in a step of its own, as it may have to come from the disk.
    /// </summary>
    void Describe(Session session, List<string> wanted, Func<string, PlayerDto> find)
    {
        if (session.Acquaintances.Count + wanted.Count > MostAcquaintances) session.Acquaintances.Clear();
        var players = new List<PlayerDto>();
        foreach (string one in wanted)
        {
            session.Then(() =>
            {
                var player = find(one);
                players.Add(player);
                if (long.TryParse(player.userId, out long account)) session.Acquaintances.Add(account);
            });
        }
        session.Then(() => session.Send(Pack(players, session.Zone)));
    }

    /// <param name="zone">The zone of the recipients. House players appear to be in every zone.</param>
    byte[] Pack(List<PlayerDto> players, string zone)
    {
        foreach (var player in players)
        {
            if (long.TryParse(player.userId, out long account) && server.House.Contains(account))
                (player.zoneAlias, player.playerStatus.status) = (zone, PlayerStatusDto.IDLE);
        }
        return Session.Pack(Message.Response(ExtensionRequestTypes.PLAYERS_INFO_RESPONSE,
            Serializer.Serialize(new ObjectInfoResponse { ObjectInfo = players.ConvertAll(Json.Serialize) })));
    }

    void Search(Session session, IdsUsernameMatchRequest request) => session.Respond(
        ExtensionRequestTypes.PLAYERS_IDS_NAME_MATCH_RESPONSE,
        new IdsUsernameMatchResponse
        {
            UsernameMatch = request.UsernameMatch,
            Ids = server.Names.Find(request.UsernameMatch),
        });

    void ListOnline(Session session, SfsObject body)
    {
        string zone = session.Zone;
        if (!longLists.TryGetValue(zone, out var list) || time.GetElapsedTime(list.Begun) >= LifeOfLongList)
        {
            list = (time.GetTimestamp(), WriteOnline(zone).GetEnumerator());
            if (Online(zone).Count() > FewPlayers) longLists[zone] = list;
        }
        Send(session, list.Steps);
    }

    /// <summary>Every session that waits for a list computes some of its steps.</summary>
    static void Send(Session session, IEnumerator<byte[]?> list)
    {
        if (list.Current is { } packet) session.Send(packet);
        else if (list.MoveNext()) session.Then(() => Send(session, list));
    }

    /// <summary>
    /// Creates the list of online players. The answer comes with the last step: the best players first, then the house players.
    /// </summary>
    IEnumerable<byte[]?> WriteOnline(string zone)
    {
        var people = Online(zone).Select(player => (player.Account!.Id, player.Status)).ToArray();
        var entries = new List<(long Points, string Text)>();
        foreach (var some in people.Chunk(ListedAtOnce))
        {
            entries.AddRange(EntriesOf(some));
            yield return null;
        }
        entries.Sort((one, other) => other.Points.CompareTo(one.Points));
        yield return null;
        var house = server.House.FindAll().Select(player => (player, PlayerStatusDto.IDLE));
        entries.AddRange(EntriesOf([.. house]).OrderByDescending(player => player.Points));
        var answer = new OnlinePlayerListResponse { PlayerResponseData = entries.ConvertAll(player => player.Text) };
        yield return Session.Pack(Message.Response(
            ExtensionRequestTypes.ONLINE_PLAYER_LIST_RESPONSE, Serializer.Serialize(answer)));

        IEnumerable<(long Points, string Text)> EntriesOf((long Id, string Status)[] players)
        {
            var points = server.Scores.Find([.. players.Select(player => player.Id)], zone);
            return players.Select(player => (points.GetValueOrDefault(player.Id),
                $"{player.Id}|{points.GetValueOrDefault(player.Id)}|{player.Status}"));
        }
    }

    void CountOnline(Session session, SfsObject body) => session.Respond(
        ExtensionRequestTypes.ONLINE_PLAYER_COUNT_RESPONSE,
        new OnlinePlayerCountResponse { Count = CountIn(session.Zone) });

    void CountInGame(Session session, PlayersInGameRequest request)
    {
        if (!GameZone.All.Contains(request.Zone)) throw new SfsException($"There is no game \"{request.Zone}\".");
        session.Respond(ExtensionRequestTypes.PLAYERS_IN_GAME_RESPONSE,
            new PlayersInGameResponse { Zone = request.Zone, Count = CountIn(request.Zone) });
    }

    int CountIn(string zone) => Online(zone).Count() + server.House.FindAll().Count;

    static void UpdateStatus(Session session, UpdatePlayerStatusRequest request) =>
        session.Status = Statuses.Contains(request.Status)
            ? request.Status : throw new SfsException($"There is no status \"{request.Status}\".");

    /// <summary>Returns the sessions in a zone, without visitors who have no account.</summary>
    IEnumerable<Session> Online(string zone) =>
        server.Sessions.Where(session => session.Account != null && session.Zone == zone);
}
