using System.Text.Json;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;
using Zorvanta.Server.Economy;

namespace Zorvanta.Server.Players;

/// <summary>The players as clients see them, put together from all data that the server stores.</summary>
public sealed class PlayerRecords(GameServer server, ProductStore products, Database database, ILogger log)
{
    internal const string Tables =
        """
        CREATE TABLE players (
            account INTEGER PRIMARY KEY REFERENCES accounts ON DELETE CASCADE, zone TEXT NOT NULL DEFAULT '',
            sex TEXT NOT NULL DEFAULT 'undefined', country TEXT NOT NULL DEFAULT '', country_changes INTEGER NOT NULL DEFAULT 0,
            is_vip INTEGER NOT NULL DEFAULT 0, is_premium INTEGER NOT NULL DEFAULT 0,
            settings TEXT NOT NULL DEFAULT '{}', phrases TEXT NOT NULL DEFAULT '[]')
        """;

    internal const string Avatars = "ALTER TABLE players ADD COLUMN avatar TEXT NOT NULL DEFAULT '{}'";

    static readonly Serializer Json = new();

    /// <summary>How the checkout ids of cues begin.</summary>
    readonly string cuePrefix = $"{products.Catalogue.Cues.Family}|{products.Catalogue.Cues.Name}|";

    public PlayerDto Find(long account) => Find([account]).Single();

    /// <summary>Returns the players in the order of the accounts, without those that don't exist.</summary>
    public List<PlayerDto> Find(IReadOnlyCollection<long> accounts)
    {
        var found = database.Query(
            """
            SELECT id, name, zone, sex, country, is_vip, is_premium,
                (SELECT balance FROM coins WHERE account = id ORDER BY number DESC LIMIT 1),
                (SELECT json_group_array(json_object('zoneAlias', zone, 'amount', points)) FROM scores
                    WHERE account = id AND month = 0),
                avatar,
                (SELECT json_group_array(json_object('game', game, 'year', year, 'month', month, 'medal', medal)) FROM medals
                    WHERE account = id),
                (SELECT product FROM products WHERE account = id AND is_active AND product LIKE ?2 || '%'),
                former_name
            FROM accounts LEFT JOIN players ON account = id WHERE id IN (SELECT value FROM json_each(?1))
            """, Read, JsonSerializer.Serialize(accounts), cuePrefix).ToDictionary(player => player.userId);
        return [.. accounts.Select(account => found.GetValueOrDefault($"{account}")).OfType<PlayerDto>()];
    }

    /// <summary>
    /// Clients wait for an answer about every player that they asked for, so a deleted account is returned with its id as name.
    /// </summary>
    public PlayerDto Find(string id) =>
        (long.TryParse(id, out long account) ? Find([account]).SingleOrDefault() : null) ?? Stranger(id);

    /// <summary>Finds a player by their current or former name. A name that fits two players finds neither.</summary>
    public PlayerDto FindNamed(string name)
    {
        var player = server.Accounts.FindByName(name) is { } account ? Find(account.Id) : null;
        return player?.IsCalled(name) == true ? player : Stranger(name);
    }

    /// <summary>Stores the data of a new player, with a simple avatar unless one is given.</summary>
    /// <param name="face">The number of the face that the player has chosen; 0 for a random one.</param>
    public void Add(
        long account, string sex, SessionSettingsDto settings, AvatarProxy? avatar = null, string country = "", int face = 0) =>
        database.Execute(
            "INSERT INTO players (account, sex, settings, avatar, country) VALUES (?1, ?2, ?3, ?4, ?5)",
            account, sex is SexDto.MAN or SexDto.WOMAN ? sex : SexDto.UNDEFINED, Json.Serialize(settings),
            avatar == null ? CreateAvatar(sex, face) : Json.Serialize(avatar.AvatarDto),
            LocationDto.IsCountry(country) ? country.ToUpperInvariant() : "");

    /// <summary>
    /// Sets the player's sex, and replaces an avatar that doesn't suit it. Returns false when the sex has been set before.
    /// </summary>
    public bool DefineSex(long account, string sex, int face = 0) => sex is SexDto.MAN or SexDto.WOMAN && database.Execute(
        """
        UPDATE players SET sex = ?2, avatar = CASE json_extract(avatar, '$.sex.sex') WHEN ?2 THEN avatar ELSE ?3 END
        WHERE account = ?1 AND sex = ?4
        """, account, sex, CreateAvatar(sex, face), SexDto.UNDEFINED) > 0;

    /// <summary>Sends a player their current data and products.</summary>
    public void Tell(Session session) => session.Respond(
        ExtensionRequestTypes.SYNC_SESSION_PLAYER_RESPONSE,
        new SyncSessionPlayerResponse
        {
            PlayerData = Json.Serialize(Find(session.Account!.Id)),
            ProductsData = Json.Serialize(products.Load(session.Account.Id).ToRecords()),
        });

    /// <summary>Sends a player their data if they are connected.</summary>
    public void Tell(long account)
    {
        if (server.FindSession(account) is { } session) Tell(session);
    }

    /// <summary>Grants or removes VIP and Premium status, and notifies all clients that show the player.</summary>
    public void Grant(long account, bool isVip, bool isPremium)
    {
        database.Execute(
            """
            INSERT INTO players (account, is_vip, is_premium) VALUES (?1, ?2, ?3)
            ON CONFLICT DO UPDATE SET is_vip = excluded.is_vip, is_premium = excluded.is_premium
            """, account, isVip, isPremium);
        // Products that only VIPs may use are deactivated with the status.
        products.SetActive(account, products.Load(account).Active, Find(account).vipStatus);
        if (server.FindSession(account) is { } session)
        {
            Tell(session);
            server.Bonuses.Celebrate(session);
        }
        server.Directory.Announce(account);
    }

    /// <summary>
    /// An avatar that can't be read, because the database is damaged, is replaced. Otherwise the player couldn't log in.
    /// </summary>
    AvatarDto ReadAvatar(long account, string record)
    {
        try
        {
            return Json.Deserialize<AvatarDto>(record);
        }
        catch (JsonException error)
        {
            log.LogError("The avatar of account {Account} can't be read and is replaced: {Reason}", account, error.Message);
            return AvatarFactory.CreateFace((int)account, Sex.Undefined).AvatarDto;
        }
    }

    static PlayerDto Stranger(string name) => new() { userId = name, username = name };

    string CreateAvatar(string sex, int face)
    {
        var kind = sex switch
        {
            SexDto.MAN => Sex.Man,
            SexDto.WOMAN => Sex.Woman,
            _ => Sex.Undefined,
        };
        return Json.Serialize(AvatarFactory.CreateFace(face == 0 ? server.Dice.Next() : face, kind).AvatarDto);
    }

    PlayerDto Read(SqliteDataReader row)
    {
        long account = row.GetInt64(0);
        var player = new PlayerDto { userId = $"{account}", username = row.GetString(1) };
        if (!row.IsDBNull(12)) player.formerName = row.GetString(12);
        if (!row.IsDBNull(2))
        {
            player.zoneAlias = row.GetString(2);
            player.sex.sex = row.GetString(3);
            player.location.countryCode = row.GetString(4);
            player.vipStatus = new() { vipEnable = row.GetBoolean(5), premiumEnable = row.GetBoolean(6) };
            player.avatar = ReadAvatar(account, row.GetString(9));
        }
        if (!row.IsDBNull(7)) player.coin.amount = row.GetInt32(7);
        player.scores = Json.Deserialize<List<ScoreDto>>(row.GetString(8));
        if (!row.IsDBNull(11)) player.cue = row.GetString(11)[cuePrefix.Length..];
        player.rankingMedals = Json.Deserialize<List<RankingMedal>>(row.GetString(10));
        if (server.FindSession(account) is { } session)
        {
            (player.zoneAlias, player.playerStatus.status, player.device.Type) = (session.Zone, session.Status, session.Device);
        }
        return player;
    }
}
