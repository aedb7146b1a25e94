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

    static readonly TimeSpan LifeOfLongList = TimeSpan.FromSeconds(1);

    static readonly Serializer Json = new();
    static readonly SfsSerializer Serializer = new();

    static readonly string[] Statuses =
        [PlayerStatusDto.IDLE, PlayerStatusDto.ONLINE_MATCH, PlayerStatusDto.OFFLINE_MATCH, PlayerStatusDto.SPECTATOR];

    readonly Dictionary<string, (long Made, byte[] Packet)> longLists = [];

    public void Register(Requests requests)
    {
        requests.OnZone<ObjectInfoRequest>(ExtensionRequestTypes.PLAYERS_INFO_REQUEST,
            (session, request) => Describe(session, server.Players.FindAll(request.Ids)));
        requests.OnZone<ObjectInfoRequest>(ExtensionRequestTypes.PLAYERS_INFO_BY_USERNAME_REQUEST,
            (session, request) => Describe(session, server.Players.FindAllNamed(request.Ids)));
        requests.OnZone<IdsUsernameMatchRequest>(ExtensionRequestTypes.PLAYERS_IDS_NAME_MATCH_REQUEST, Search);
        requests.OnZone(ExtensionRequestTypes.ONLINE_PLAYER_LIST_REQUEST, ListOnline);
        requests.OnZone(ExtensionRequestTypes.ONLINE_PLAYER_COUNT_REQUEST, CountOnline);
        requests.OnZone<PlayersInGameRequest>(ExtensionRequestTypes.PLAYERS_IN_GAME_REQUEST, CountInGame);
        requests.OnZone<UpdatePlayerStatusRequest>(
            ExtensionRequestTypes.UPDATE_PLAYER_STATUS_REQUEST, UpdateStatus, forGuests: false);
    }

    /// <summary>A player has another name, face or status: all who may see him see it at once.</summary>
    internal void Announce(long account)
    {
        var news = server.Players.Find([account]);
        foreach (var session in server.Sessions)
            if (session.User != null && session.Acquaintances.Contains(account)) Describe(session, news);
    }

    void Describe(Session session, List<PlayerDto> players)
    {
        if (session.Acquaintances.Count + players.Count > MostAcquaintances) session.Acquaintances.Clear();
        foreach (var player in players)
        {
            if (!long.TryParse(player.userId, out long account)) continue;
            session.Acquaintances.Add(account);
            if (server.House.Contains(account))
                (player.zoneAlias, player.playerStatus.status) = (session.Zone, PlayerStatusDto.IDLE);
        }
        session.Respond(ExtensionRequestTypes.PLAYERS_INFO_RESPONSE,
            new ObjectInfoResponse { ObjectInfo = players.ConvertAll(Json.Serialize) });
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
        if (!longLists.TryGetValue(session.Zone, out var list) || time.GetElapsedTime(list.Made) >= LifeOfLongList)
        {
            var online = FindOnline(session.Zone);
            list = (time.GetTimestamp(), Session.Pack(Message.Response(
                ExtensionRequestTypes.ONLINE_PLAYER_LIST_RESPONSE, Serializer.Serialize(online))));
            if (online.PlayerResponseData.Count > FewPlayers) longLists[session.Zone] = list;
        }
        session.Send(list.Packet);
    }

    /// <summary>The best first, and people before the house's players.</summary>
    OnlinePlayerListResponse FindOnline(string zone)
    {
        var people = Online(zone).ToDictionary(player => player.Account!.Id, player => player.Status);
        var house = server.House.FindAll(zone);
        var points = server.Scores.Find([.. people.Keys, .. house], zone);
        var online = people.Keys.OrderByDescending(Points).Concat(house.OrderByDescending(Points));
        return new()
        {
            PlayerResponseData =
            [
                .. online.Select(player =>
                    $"{player}|{Points(player)}|{people.GetValueOrDefault(player, PlayerStatusDto.IDLE)}"),
            ],
        };

        long Points(long player) => points.GetValueOrDefault(player);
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
