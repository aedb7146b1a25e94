using System.Text.Json;
using Microsoft.Data.Sqlite;
using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;
using Zorvanta.Server.Economy;

namespace Zorvanta.Server.Players;

/// <summary>The players as the games show them, each put together from all that the server keeps of him.</summary>
public sealed class PlayerRecords(GameServer server, ProductStore products, Database database)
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

    /// <summary>What the products that are cues begin with.</summary>
    readonly string cuePrefix = $"{products.Catalogue.Cues.Family}|{products.Catalogue.Cues.Name}|";

    public PlayerDto Find(long account) => Find([account]).Single();

    /// <summary>In the order of the accounts; one that doesn't exist is left out.</summary>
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

    /// <summary>The games wait for everybody whom they ask about: who is gone shows by his id alone.</summary>
    public PlayerDto Find(string id) =>
        (long.TryParse(id, out long account) ? Find([account]).SingleOrDefault() : null) ?? Stranger(id);

    /// <summary>The same by a name, which may be the one that he had before. One that fits two people means neither.</summary>
    public PlayerDto FindNamed(string name)
    {
        var player = server.Accounts.FindByName(name) is { } account ? Find(account.Id) : null;
        return player?.IsCalled(name) == true ? player : Stranger(name);
    }

    /// <summary>What is known of a player from the beginning; he looks like a newcomer unless an avatar is given.</summary>
    /// <param name="face">The number of the newcomer's face that he has chosen; 0 for any.</param>
    public void Add(
        long account, string sex, SessionSettingsDto settings, AvatarProxy? avatar = null, string country = "", int face = 0) =>
        database.Execute(
            "INSERT INTO players (account, sex, settings, avatar, country) VALUES (?1, ?2, ?3, ?4, ?5)",
            account, sex is SexDto.MAN or SexDto.WOMAN ? sex : SexDto.UNDEFINED, Json.Serialize(settings),
            avatar == null ? CreateAvatar(sex, face) : Json.Serialize(avatar.AvatarDto),
            LocationDto.IsCountry(country) ? country.ToUpperInvariant() : "");

    /// <summary>Whoever wears none of the avatars that suit him gets one. False when he has defined his sex before.</summary>
    public bool DefineSex(long account, string sex, int face = 0) => sex is SexDto.MAN or SexDto.WOMAN && database.Execute(
        """
        UPDATE players SET sex = ?2, avatar = CASE json_extract(avatar, '$.sex.sex') WHEN ?2 THEN avatar ELSE ?3 END
        WHERE account = ?1 AND sex = ?4
        """, account, sex, CreateAvatar(sex, face), SexDto.UNDEFINED) > 0;

    /// <summary>Tells the player's game what the server knows of him.</summary>
    public void Tell(Session session) => session.Respond(
        ExtensionRequestTypes.SYNC_SESSION_PLAYER_RESPONSE,
        new SyncSessionPlayerResponse
        {
            PlayerData = Json.Serialize(Find(session.Account!.Id)),
            ProductsData = Json.Serialize(products.Load(session.Account.Id).ToRecords()),
        });

    /// <summary>The same for one who may be away.</summary>
    public void Tell(long account)
    {
        if (server.FindSession(account) is { } session) Tell(session);
    }

    /// <summary>Gives VIP or Premium status, or takes it; all see it at once.</summary>
    public void Grant(long account, bool isVip, bool isPremium)
    {
        database.Execute(
            """
            INSERT INTO players (account, is_vip, is_premium) VALUES (?1, ?2, ?3)
            ON CONFLICT DO UPDATE SET is_vip = excluded.is_vip, is_premium = excluded.is_premium
            """, account, isVip, isPremium);
        // What only VIPs may use is out of use with the status.
        products.SetActive(account, products.Load(account).Active, Find(account).vipStatus);
        if (server.FindSession(account) is { } session)
        {
            Tell(session);
            server.Bonuses.Celebrate(session);
        }
        server.Directory.Announce(account);
    }

    /// <summary>Where a bad disk has spoilt it, a player gets another face. He must not lose his account with it.</summary>
    static AvatarDto ReadAvatar(long account, string record)
    {
        try
        {
            return Json.Deserialize<AvatarDto>(record);
        }
        catch (JsonException)
        {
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
            (player.playerStatus.status, player.device.Type) = (session.Status, session.Device);
        return player;
    }
}
