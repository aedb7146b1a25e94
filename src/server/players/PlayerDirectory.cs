using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;

namespace Zorvanta.Server.Players;

/// <summary>Tells players about each other: who somebody is, and who is here.</summary>
public sealed class PlayerDirectory(GameServer server, TimeProvider time) : IFeature
{
    /// <summary>Nobody has more on his screen; of those before them the game asks again after a while.</summary>
    const int MostAcquaintances = 1000;

    /// <summary>To list more of those who are online takes milliseconds: one list serves all who ask for a while.</summary>
    const int FewPlayers = 1000;

    /// <summary>Of those who are online, so many are listed in one step.</summary>
    const int ListedAtOnce = 500;

    static readonly TimeSpan LifeOfLongList = TimeSpan.FromSeconds(1);

    static readonly Serializer Json = new();
    static readonly SfsSerializer Serializer = new();

    static readonly string[] Statuses =
        [PlayerStatusDto.IDLE, PlayerStatusDto.ONLINE_MATCH, PlayerStatusDto.OFFLINE_MATCH, PlayerStatusDto.SPECTATOR];

    readonly Dictionary<string, (long Begun, IEnumerator<byte[]?> Steps)> longLists = [];

    /// <summary>
    /// News for those who are in the midst of an answer, the last of each player: whoever changes all the time doesn't fill the
    /// memory.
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

    /// <summary>A player has another name, face or status: all who may see him see it at once.</summary>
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

    /// <summary>What he is being told just now may be older.</summary>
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

    /// <summary>All in one answer, though each of them may have to be fetched from the disk.</summary>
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

    /// <param name="zone">Where the listeners are: there the house's players are, too.</param>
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

    /// <summary>All who wait for a list work at it, each in his turns.</summary>
    static void Send(Session session, IEnumerator<byte[]?> list)
    {
        if (list.Current is { } packet) session.Send(packet);
        else if (list.MoveNext()) session.Then(() => Send(session, list));
    }

    /// <summary>
    /// The answer to who is online comes in the last step. It tells the best first, and people before the house's players.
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
        var house = server.House.FindAll(zone).Select(player => (player, PlayerStatusDto.IDLE));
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

    int CountIn(string zone) => Online(zone).Count() + server.House.FindAll(zone).Count;

    static void UpdateStatus(Session session, UpdatePlayerStatusRequest request) =>
        session.Status = Statuses.Contains(request.Status)
            ? request.Status : throw new SfsException($"Nobody does \"{request.Status}\".");

    /// <summary>Those who play the same game. Guests without an account have no face and no name to show.</summary>
    IEnumerable<Session> Online(string zone) =>
        server.Sessions.Where(session => session.Account != null && session.Zone == zone);
}
