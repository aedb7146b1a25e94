using System.Text.Json;
using Microsoft.Data.Sqlite;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Matches;

/// <summary>The matches that are played, and those that were.</summary>
public sealed class MatchRecords(Database database, TimeProvider time)
{
    internal const string Tables =
        """
        CREATE TABLE matches (
            id INTEGER PRIMARY KEY AUTOINCREMENT, zone TEXT NOT NULL, is_open INTEGER NOT NULL DEFAULT 1, record TEXT NOT NULL);
        CREATE INDEX open_matches ON matches (zone, id) WHERE is_open;
        CREATE TABLE match_players (
            player TEXT NOT NULL, match INTEGER NOT NULL REFERENCES matches ON DELETE CASCADE,
            PRIMARY KEY (player, match)) WITHOUT ROWID;
        """;

    internal const string Tallies =
        """
        CREATE TABLE match_tallies (
            player TEXT NOT NULL, zone TEXT NOT NULL, played INTEGER NOT NULL, won INTEGER NOT NULL,
            PRIMARY KEY (player, zone)) WITHOUT ROWID
        """;

    /// <summary>So many matches are listed at most.</summary>
    const int LongestList = 1000;

    static readonly Serializer Json = new();

    /// <summary>A match begins. Its record needs the modes, the venue and the players.</summary>
    public long Open(string zone, MatchDto match) => database.InTransaction(() =>
    {
        (match.createdAt, match.state.state) = (Now(), MatchStateDto.OPEN);
        long id = database.Query(
            "INSERT INTO matches (zone, record) VALUES (?1, ?2) RETURNING id", row => row.GetInt64(0),
            zone, Json.Serialize(match)).Single();
        foreach (string player in match.playerIds)
            database.Execute("INSERT INTO match_players (player, match) VALUES (?1, ?2)", player, id);
        match.id = $"{id}";
        return id;
    });

    /// <summary>False when the match is over already: then nothing has changed.</summary>
    public bool Close(MatchDto match) => database.InTransaction(() =>
    {
        (match.closedAt, match.state.state) = (Now(), MatchStateDto.CLOSED);
        string? zone = database.Query(
            "UPDATE matches SET is_open = 0, record = ?2 WHERE id = ?1 AND is_open RETURNING zone", row => row.GetString(0),
            long.Parse(match.id), Json.Serialize(match)).SingleOrDefault();
        if (zone != null && match.matchFinishInfo is { isInvalid: false, isCheat: false }) Count(zone, match);
        return zone != null;
    });

    /// <summary>The matches that a player has played to their end, and those of them that he has won.</summary>
    public (long Played, long Won) FindTally(string player, string zone) => database.Query(
        "SELECT played, won FROM match_tallies WHERE player = ?1 AND zone = ?2", row => (row.GetInt64(0), row.GetInt64(1)),
        player, zone).SingleOrDefault();

    /// <summary>In the order of the ids; one that doesn't exist is left out.</summary>
    public List<MatchDto> Find(IReadOnlyCollection<string> ids)
    {
        var found = database.Query(
            "SELECT id, record FROM matches WHERE id IN (SELECT CAST(value AS INTEGER) FROM json_each(?1))", Read,
            JsonSerializer.Serialize(ids)).ToDictionary(match => match.id);
        return [.. ids.Select(found.GetValueOrDefault).OfType<MatchDto>()];
    }

    public int CountOpen(string zone) => database.Query(
        "SELECT COUNT(*) FROM matches WHERE zone = ?1 AND is_open", row => row.GetInt32(0), zone).Single();

    /// <summary>Those of all game kinds.</summary>
    public List<MatchDto> FindOpen() => database.Query("SELECT id, record FROM matches WHERE is_open", Read);

    /// <summary>The newest first, as all lists.</summary>
    public List<string> ListOpen(string zone) => database.Query(
        "SELECT id FROM matches WHERE zone = ?1 AND is_open ORDER BY id DESC LIMIT ?2", ReadId, zone, LongestList);

    /// <summary>The matches in which all these players met.</summary>
    public List<string> ListOf(string zone, IReadOnlyCollection<string> players) => database.Query(
        """
        SELECT id FROM matches JOIN match_players ON match = id
        WHERE zone = ?1 AND player IN (SELECT value FROM json_each(?2))
        GROUP BY id HAVING COUNT(*) = ?3 ORDER BY id DESC LIMIT ?4
        """, ReadId, zone, JsonSerializer.Serialize(players), players.Distinct().Count(), LongestList);

    void Count(string zone, MatchDto match)
    {
        var result = match.matchFinishInfo.results.Values.FirstOrDefault();
        var winners = result == null || result.IsDraw() ? [] : result.firstPositionIds;
        foreach (string player in match.playerIds)
        {
            database.Execute(
                """
                INSERT INTO match_tallies (player, zone, played, won) VALUES (?1, ?2, 1, ?3)
                ON CONFLICT DO UPDATE SET played = played + 1, won = won + excluded.won
                """, player, zone, winners.Contains(player));
        }
    }

    /// <summary>Games compare it with the server's clock, which they are told in the same way.</summary>
    string Now() => time.GetUtcNow().UtcDateTime.ToString("O");

    static string ReadId(SqliteDataReader row) => $"{row.GetInt64(0)}";

    static MatchDto Read(SqliteDataReader row)
    {
        var match = Json.Deserialize<MatchDto>(row.GetString(1));
        match.id = ReadId(row);
        return match;
    }
}
