using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Social;

/// <summary>
/// What the server has told about other players. <see cref="Updated"/> tells of every change. Views
/// ask the <see cref="PlayerInfoProvider"/>, which waits for answers.
/// </summary>
public sealed class PlayerInfoManager
{
    /// <summary>Seconds for which a record is good enough for lists.</summary>
    public const int LONG_TERM_DATA = 600;

    /// <summary>Only what the server says now.</summary>
    public const int NEW_TERM_DATA = 0;

    /// <summary>Seconds in which the server is not asked again for the same player.</summary>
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
        // What was asked over the old connection is lost.
        connector.LoginAnswered.Add(pendingRequestById.Clear);
        connector.LoginAnswered.Add(pendingRequestByUsername.Clear);
        // The server tells of every change, as long as the line stands.
        connector.Connected.Add(() =>
        {
            foreach (var known in cache.Values) known.Since = default;
        });
    }

    /// <summary>A player whom somebody asked for, or whom the server told of by itself.</summary>
    public Signal<Player> Ready { get; } = new();

    /// <summary>Something about another player is new.</summary>
    public Signal<Player> Updated { get; } = new();

    /// <summary>Players who are known already are <see cref="Ready"/> before this returns.</summary>
    /// <param name="dataDuration">Seconds after which a record is too old.</param>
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

    /// <summary>Somebody of whom the server has told already.</summary>
    public Player? Find(string playerId) => cache.GetValueOrDefault(playerId)?.Player;

    /// <summary>Records of the server, whether or not somebody asked for them.</summary>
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

    /// <summary>Who is not among those online here is away, unless he plays another game.</summary>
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

    /// <summary>What a player does now, and in which game kind; where he is away, the last one stays.</summary>
    public void UpdatePresence(string userId, string playerStatus, string zoneAlias) => Update(userId, player =>
    {
        player.playerStatus.status = playerStatus;
        if (zoneAlias.Length > 0) player.zoneAlias = zoneAlias;
    });

    /// <summary>The game kind that a player is in.</summary>
    public void UpdatePlayerZoneAlias(string userId, string zoneAlias) => Update(userId, player => player.zoneAlias = zoneAlias);

    /// <summary>The points of a player in the game kind of this program.</summary>
    public void UpdatePlayerScores(string userId, long amount) => Update(userId, player =>
    {
        if (player.scores.Find(score => score.zoneAlias == zone.AppZone) is not { } score)
            player.scores.Add(score = new() { zoneAlias = zone.AppZone });
        score.amount = amount;
    });

    /// <summary>Those who are not known stay so.</summary>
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

    /// <summary>Leaves out those whose answer is on its way.</summary>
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

    /// <param name="player">The same for all who show him, and as long as the program runs.</param>
    sealed class Acquaintance(Player player, PlayerDto record)
    {
        public Player Player => player;
        public PlayerDto Record { get; set; } = record;

        /// <summary>When the server has told this.</summary>
        public DateTimeOffset Since { get; set; }
    }
}
