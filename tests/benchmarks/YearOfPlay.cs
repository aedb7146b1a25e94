using System.Security.Cryptography;
using System.Text;
using Microsoft.Data.Sqlite;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Benchmarks;

/// <summary>
/// Creates the data of a server after a year with the given number of players. One of seven players is a regular, for whom the
/// server has as many matches as it stores for one player.
/// </summary>
sealed class YearOfPlay
{
    public const string Country = "ES";

    const int Regular = 7, MatchesOfRegular = 100;

    static readonly string[] Syllables =
    [
        "an", "na", "ben", "car", "lo", "mi", "ra", "ste", "fan", "ju",
        "li", "to", "ma", "ri", "o", "pe", "ter", "sa", "ki", "nor",
    ];

    static readonly Serializer Json = new();

    readonly SqliteConnection connection;

    public YearOfPlay(string folder, int players)
    {
        (Players, Matches) = (players, players / Regular * MatchesOfRegular / 2);
        string file = Path.Combine(folder, "server.db");
        new Database(file, Schema.Steps).Dispose();
        using (connection = new($"Data Source={file};Pooling=False"))
        {
            connection.Open();
            Run("PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF; PRAGMA cache_size = -400000; PRAGMA foreign_keys = OFF");
            Run("BEGIN");
            AddPlayers();
            AddWhatTheyHave();
            AddMatches();
            // There are no data of older versions of the server to convert.
            Run("DELETE FROM chores; COMMIT; PRAGMA journal_mode = WAL");
        }
    }

    public int Players { get; }

    public int Matches { get; }

    public static string NameOf(long player) =>
        $"{Syllables[player % 20]}{Syllables[player / 20 % 20]}{Syllables[player / 400 % 20]}{player}";

    public static string TokenOf(long player) => $"{player:x40}";

    public static MatchDto CreateMatch(string first, string second) => new()
    {
        createdAt = DateTime.UnixEpoch.ToString("O"),
        closedAt = DateTime.UnixEpoch.ToString("O"),
        matchConfig = new() { modes = [new() { name = "Players2Mode", numberOfPlayers = 2 }, new() { name = "FrenchMode" }] },
        matchFinishInfo = new()
        {
            isProcessed = true,
            results = { ["server"] = new() { firstPositionNames = ["annaben11"], secondPositionNames = ["carlo12"] } },
            points = { [first] = 100, [second] = 20 },
        },
        venue = new() { name = PassportVenue.NAME, bet = 100 },
        playerIds = [first, second],
        state = new() { state = MatchStateDto.CLOSED },
    };

    /// <summary>Returns a random player.</summary>
    public long Draw(Random random) => random.Next(1, Players + 1);

    public long DrawRegular(Random random) => random.Next(1, Players / Regular) * Regular;

    void AddPlayers()
    {
        string[] avatars =
            [.. Enumerable.Range(0, 50).Select(face => Json.Serialize(AvatarFactory.CreateFace(face, Sex.Man).AvatarDto))];
        using var account = Prepare("INSERT INTO accounts (id, name, created) VALUES (?1, ?2, 0)");
        using var token = Prepare("INSERT INTO tokens (hash, account) VALUES (?2, ?1)");
        using var player = Prepare("INSERT INTO players (account, country, avatar) VALUES (?1, ?2, ?3)");
        for (int id = 1; id <= Players; id++)
        {
            Execute(account, id, NameOf(id));
            Execute(token, id, SHA256.HashData(Encoding.UTF8.GetBytes(TokenOf(id))));
            Execute(player, id, id % 3 == 0 ? Country : "", avatars[id % avatars.Length]);
        }
    }

    /// <summary>
    /// Adds rows in a mixed order, because in a real database the rows of one player aren't next to each other.
    /// </summary>
    void AddWhatTheyHave()
    {
        const string mixed = "ORDER BY id * 7919 % 1000003";
        int month = NumberOf(DateTime.Now), lastMonth = NumberOf(DateTime.Now.AddMonths(-1));
        foreach (string reason in (string[])
            ["login bonus", "match bet", "match won", "slots bet", "slots prize", "purchase", "slots card"])
        {
            Run($"""
                INSERT INTO coins (account, amount, balance, reason, key, time)
                SELECT id, 5000, 5000, '{reason}', 'sum', 0 FROM accounts {mixed}
                """);
        }
        Run($"""
            INSERT INTO bonuses SELECT id, 'login bonus', 1, 0 FROM accounts;
            INSERT INTO scores (account, zone, month, points)
                SELECT id, 'car', 0, id * 7919 % 100003 / 20 * 20 FROM accounts {mixed};
            INSERT INTO scores (account, zone, month, points)
                SELECT id, 'car', {month}, id * 7919 % 10007 / 20 * 20 FROM accounts WHERE id % {Regular} = 0 {mixed};
            INSERT INTO scores (account, zone, month, points)
                SELECT id, 'car', {lastMonth}, id * 7919 % 10007 / 20 * 20 FROM accounts WHERE id % {Regular} = 0 {mixed};
            INSERT INTO match_tallies SELECT id, 'car', 100, 50 FROM accounts;
            INSERT INTO products (account, product, stock)
                SELECT accounts.id, 'cards|card|space-' || value, 1 FROM accounts, json_each('[1,2,3,4,5,6,7,8,9,10,11,12]')
                WHERE accounts.id % {Regular} = 0;
            INSERT INTO relationships (account, other, is_friend)
                SELECT accounts.id, (accounts.id * 31 + value * 7919) % {Players} + 1, 1 FROM accounts,
                json_each('[1,2,3,4,5,6,7,8,9,10,11,12,13,14,15,16,17,18,19,20]') WHERE accounts.id % {Regular} = 0;
            INSERT INTO slots_players SELECT id, 'mine', json_object() FROM accounts
            """);
    }

    /// <summary>Adds matches between regulars, each time with another opponent.</summary>
    void AddMatches()
    {
        string record = Json.Serialize(CreateMatch("FIRST", "SECOND"));
        int regulars = Players / Regular;
        using var command = Prepare(
            $"""
            WITH numbers (n) AS (SELECT 0 UNION ALL SELECT n + 1 FROM numbers WHERE n < {Matches} - 1)
            INSERT INTO matches (id, zone, is_open, record) SELECT n + 1, 'car', 0, replace(replace(?1,
                'FIRST', (n % {regulars} + 1) * {Regular}),
                'SECOND', ((n + n / {regulars} + 1) % {regulars} + 1) * {Regular}) FROM numbers
            """);
        Execute(command, record);
        foreach (int seat in (int[])[0, 1])
        {
            Run($"""
                INSERT INTO histories (player, zone, match)
                SELECT json_extract(record, '$.playerIds[{seat}]'), 'car', id FROM matches ORDER BY 1, 3
                """);
        }
    }

    static int NumberOf(DateTime month) => month.Year * 100 + month.Month;

    void Run(string sql)
    {
        using var command = Prepare(sql);
        command.ExecuteNonQuery();
    }

    SqliteCommand Prepare(string sql) => new(sql, connection);

    static void Execute(SqliteCommand command, params ReadOnlySpan<object> values)
    {
        command.Parameters.Clear();
        for (int index = 0; index < values.Length; index++) command.Parameters.AddWithValue($"?{index + 1}", values[index]);
        command.ExecuteNonQuery();
    }
}
