using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>
/// The cached data of other players. Every change sends <see cref="Updated"/>. Views use the <see cref="PlayerInfoProvider"/>,
/// which waits for answers.
/// </summary>
public sealed class PlayerInfoManager
{
    /// <summary>The maximum age of data for lists, in seconds.</summary>
    public const int LONG_TERM_DATA = 600;

    /// <summary>Always requests the data from the server.</summary>
    public const int NEW_TERM_DATA = 0;

    /// <summary>Seconds to wait for an answer before the same player is requested again.</summary>
    const int PENDING_REQUEST_TIMEOUT_SECONDS = 40;

    readonly ISmartfoxServerMediator server;
    readonly ISession session;
    readonly IZoneConfiguration zone;
    readonly TimeProvider clock;
    readonly Dictionary<string, Acquaintance> cache = [];
    readonly Dictionary<string, DateTimeOffset> pendingRequestById = [], pendingRequestByUsername = [];

    public PlayerInfoManager(
        ISmartfoxServerMediator server, ISession session, IZoneConfiguration zone, SmartfoxServerConnector connector,
        TimeProvider clock)
    {
        (this.server, this.session, this.zone, this.clock) = (server, session, zone, clock);
        // Requests over the old connection will never be answered.
        connector.LoginAnswered.Add(pendingRequestById.Clear);
        connector.LoginAnswered.Add(pendingRequestByUsername.Clear);
        // The server only reports changes of players requested over the same connection, so all data may be outdated.
        connector.Connected.Add(() =>
        {
            foreach (var known in cache.Values) known.Since = default;
        });
    }

    /// <summary>Sent for each requested player, and for players whose data the server sends by itself.</summary>
    public Signal<Player> Ready { get; } = new();

    /// <summary>Sent when another player's data has changed.</summary>
    public Signal<Player> Updated { get; } = new();

    /// <summary>Requests players. For those in the cache, <see cref="Ready"/> is sent before this returns.</summary>
    /// <param name="dataDuration">The maximum age of cached data, in seconds.</param>
    public void RequestPlayerInfoByIds(IReadOnlyList<string> playerIds, int dataDuration = LONG_TERM_DATA)
    {
        var unknown = new List<string>();
        foreach (string id in playerIds)
        {
            if (id == session.Player?.UserId) Ready.Send(session.Player);
            else if (cache.GetValueOrDefault(id) is { } known && IsFresh(known, dataDuration)) Announce(known);
            else unknown.Add(id);
        }
        KeepDue(unknown, pendingRequestById);
        foreach (string[] ids in unknown.Chunk(ObjectInfoRequest.MostIds)) server.RequestPlayersInfo(new() { Ids = [.. ids] });
    }

    /// <inheritdoc cref="RequestPlayerInfoByIds"/>
    public void RequestPlayerInfoByUsernames(IReadOnlyList<string> usernames, int dataDuration = LONG_TERM_DATA)
    {
        var unknown = new List<string>();
        foreach (string name in usernames)
        {
            if (session.Player?.IsCalled(name) == true) Ready.Send(session.Player);
            else if (name == SystemPlayer.NAME) Ready.Send(new SystemPlayer());
            else if (FindAcquaintance(name) is { } known && IsFresh(known, dataDuration)) Ready.Send(known.Player);
            else unknown.Add(name);
        }
        KeepDue(unknown, pendingRequestByUsername);
        foreach (string[] names in unknown.Chunk(ObjectInfoRequest.MostIds))
            server.RequestPlayersByUsernameInfo(new() { Ids = [.. names] });
    }

    /// <summary>Returns a player from the cache, or null.</summary>
    public Player? Find(string playerId) => cache.GetValueOrDefault(playerId)?.Player;

    /// <summary>Adds players sent by the server, requested or not.</summary>
    public void AddPlayersDtos(IEnumerable<PlayerDto> playersDtos)
    {
        foreach (var record in playersDtos)
        {
            pendingRequestById.Remove(record.userId);
            pendingRequestByUsername.Remove(record.username);
            pendingRequestByUsername.Remove(record.formerName);
            if (!cache.TryGetValue(record.userId, out var known))
                cache[record.userId] = known = new(new(record, zone.AppZone), record);
            (known.Record, known.Since) = (record, clock.GetUtcNow());
            known.Player.Update(record);
            if (record.userId == session.Player?.UserId) Ready.Send(session.Player);
            else Announce(known);
        }
    }

    /// <summary>
    /// Sets who is online. Players who are missing here are offline, unless they were last seen in another zone.
    /// </summary>
    public void UpdatePlayersOnlineStatus(IReadOnlyDictionary<string, string> statusOfOnline)
    {
        foreach (var record in cache.Values.Select(known => known.Record).ToArray())
        {
            bool isHere = statusOfOnline.TryGetValue(record.userId, out string? status);
            if (!isHere && record.zoneAlias != zone.AppZone) continue;
            status ??= PlayerStatusDto.OFFLINE;
            if (isHere) record.zoneAlias = zone.AppZone;
            if (record.playerStatus.status != status) Update(record.userId, player => player.playerStatus.status = status);
        }
    }

    public void UpdatePlayerOnlineStatus(string userId, string playerStatus) =>
        Update(userId, player => player.playerStatus.status = playerStatus);

    /// <summary>Sets a player's status and zone. An empty zone, as offline players have, keeps the last one.</summary>
    public void UpdatePresence(string userId, string playerStatus, string zoneAlias) => Update(userId, player =>
    {
        player.playerStatus.status = playerStatus;
        if (zoneAlias.Length > 0) player.zoneAlias = zoneAlias;
    });

    public void UpdatePlayerZoneAlias(string userId, string zoneAlias) => Update(userId, player => player.zoneAlias = zoneAlias);

    /// <summary>Sets a player's points in the current zone.</summary>
    public void UpdatePlayerScores(string userId, long amount) => Update(userId, player =>
    {
        if (player.scores.Find(score => score.zoneAlias == zone.AppZone) is not { } score)
            player.scores.Add(score = new() { zoneAlias = zone.AppZone });
        score.amount = amount;
    });

    /// <summary>Changes a player's cached data. Players who aren't in the cache are ignored.</summary>
    void Update(string userId, Action<PlayerDto> change)
    {
        if (!cache.TryGetValue(userId, out var known)) return;
        change(known.Record);
        known.Player.Update(known.Record);
        Updated.Send(known.Player);
    }

    void Announce(Acquaintance known)
    {
        Updated.Send(known.Player);
        Ready.Send(known.Player);
    }

    Acquaintance? FindAcquaintance(string username) => cache.Values.FirstOrDefault(known => known.Record.IsCalled(username));

    bool IsFresh(Acquaintance known, int dataDuration) =>
        clock.GetUtcNow() - known.Since < TimeSpan.FromSeconds(dataDuration);

    /// <summary>Removes the keys that were requested a short time ago, and remembers the others as requested.</summary>
    void KeepDue(List<string> keys, Dictionary<string, DateTimeOffset> pending)
    {
        var now = clock.GetUtcNow();
        keys.RemoveAll(key =>
        {
            if (pending.TryGetValue(key, out var sent) && (int)(now - sent).TotalSeconds <= PENDING_REQUEST_TIMEOUT_SECONDS)
                return true;
            pending[key] = now;
            return false;
        });
    }

    /// <param name="player">Stays the same object as long as the program runs, so views can keep it.</param>
    sealed class Acquaintance(Player player, PlayerDto record)
    {
        public Player Player => player;
        public PlayerDto Record { get; set; } = record;

        /// <summary>When the data arrived.</summary>
        public DateTimeOffset Since { get; set; }
    }
}
