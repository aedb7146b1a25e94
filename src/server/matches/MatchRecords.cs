using System.Text.Json;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Matches;

/// <summary>Stores the running matches and the last matches of each player.</summary>
public sealed class MatchRecords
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

    /// <summary>
    /// The last matches of each player. A match is kept as long as one of these histories lists it. A chore sorts the matches of
    /// older databases into the histories, newest first, and deletes the others.
    /// </summary>
    internal const string Histories =
        $"""
        CREATE TABLE histories (
            player TEXT NOT NULL, zone TEXT NOT NULL, match INTEGER NOT NULL,
            PRIMARY KEY (player, zone, match)) WITHOUT ROWID;
        CREATE INDEX histories_by_match ON histories (match);
        CREATE INDEX missed_matches_by_match ON missed_matches (match);
        INSERT INTO chores (name) VALUES ('{Sorting}');

        -- With this foreign key, deleting a match would search the whole table.
        PRAGMA writable_schema = ON;
        UPDATE sqlite_schema SET sql = replace(sql, ' REFERENCES matches ON DELETE CASCADE', '') WHERE name = 'match_players';
        PRAGMA writable_schema = RESET;
        """;

    const string Sorting = "sort matches";

    /// <summary>The most running matches that are listed, and the most matches in a player's history of one game kind.</summary>
    const int MostRunning = 1000, LongestHistory = 100;

    static readonly Serializer Json = new();

    readonly Database database;
    readonly TimeProvider time;
    readonly ILogger log;

    public MatchRecords(Database database, TimeProvider time, Chores chores, ILogger log)
    {
        (this.database, this.time, this.log) = (database, time, log);
        chores.AddLeft(Sorting, SortOld);
    }

    /// <summary>Adds a match that begins. Its record needs the modes, the venue and the players.</summary>
    public long Open(string zone, MatchDto match) => database.InTransaction(() =>
    {
        (match.createdAt, match.state.state) = (Now(), MatchStateDto.OPEN);
        long id = database.Query(
            "INSERT INTO matches (zone, record) VALUES (?1, ?2) RETURNING id", row => row.GetInt64(0),
            zone, Json.Serialize(match)).Single();
        match.id = $"{id}";
        AddToHistories(zone, match);
        return id;
    });

    /// <summary>Returns false, and changes nothing, when the match is closed already.</summary>
    public bool Close(MatchDto match) => database.InTransaction(() =>
    {
        (match.closedAt, match.state.state) = (Now(), MatchStateDto.CLOSED);
        string? zone = database.Query(
            "UPDATE matches SET is_open = 0, record = ?2 WHERE id = ?1 AND is_open RETURNING zone", row => row.GetString(0),
            long.Parse(match.id), Json.Serialize(match)).SingleOrDefault();
        if (zone != null && match.matchFinishInfo is { isInvalid: false, isCheat: false }) Count(zone, match);
        return zone != null;
    });

    /// <summary>Counts the matches that a player has played to their end, and how many of them they won.</summary>
    public (long Played, long Won) FindTally(string player, string zone) => database.Query(
        "SELECT played, won FROM match_tallies WHERE player = ?1 AND zone = ?2", row => (row.GetInt64(0), row.GetInt64(1)),
        player, zone).SingleOrDefault();

    /// <summary>Counts the matches that a player has played to their end in all game kinds.</summary>
    public long CountPlayed(string player) => database.Query(
        "SELECT SUM(played) FROM match_tallies WHERE player = ?1 HAVING COUNT(*) > 0", row => row.GetInt64(0), player)
        .SingleOrDefault();

    /// <summary>Returns the matches in the order of the ids, without those that don't exist.</summary>
    public List<MatchDto> Find(IReadOnlyCollection<string> ids)
    {
        var found = database.Query(
            "SELECT id, record FROM matches WHERE id IN (SELECT CAST(value AS INTEGER) FROM json_each(?1))", Read,
            JsonSerializer.Serialize(ids)).ToDictionary(match => match.id);
        return [.. ids.Select(found.GetValueOrDefault).OfType<MatchDto>()];
    }

    public int CountOpen(string zone) => database.Query(
        "SELECT COUNT(*) FROM matches WHERE zone = ?1 AND is_open", row => row.GetInt32(0), zone).Single();

    /// <summary>Returns the running matches of all game kinds.</summary>
    public List<MatchDto> FindOpen() => database.Query("SELECT id, record FROM matches WHERE is_open", Read);

    /// <summary>Lists the running matches, newest first.</summary>
    public List<string> ListOpen(string zone) => database.Query(
        "SELECT id FROM matches WHERE zone = ?1 AND is_open ORDER BY id DESC LIMIT ?2", ReadId, zone, MostRunning);

    /// <summary>Lists the last matches in which all these players took part, newest first.</summary>
    public List<string> ListOf(string zone, IReadOnlyCollection<string> players) => database.Query(
        """
        SELECT match FROM histories WHERE zone = ?1 AND player IN (SELECT value FROM json_each(?2))
        GROUP BY match HAVING COUNT(*) = ?3 ORDER BY match DESC
        """, ReadId, zone, JsonSerializer.Serialize(players), players.Distinct().Count());

    /// <summary>Returns the opponents of a player's last match, in any game kind.</summary>
    public List<long> FindLastRivals(long player) => database.Query(
        """
        SELECT CAST(player AS INTEGER) FROM histories
        WHERE match = (SELECT MAX(match) FROM histories WHERE player = ?1) AND player != ?1
        """, row => row.GetInt64(0), $"{player}");

    void AddToHistories(string zone, MatchDto match)
    {
        foreach (string player in match.playerIds)
        {
            database.Execute(
                "INSERT OR IGNORE INTO histories (player, zone, match) VALUES (?1, ?2, ?3)", player, zone, long.Parse(match.id));
        }
        foreach (string player in match.playerIds) Shorten(player, zone);
    }

    /// <summary>Removes the oldest matches from a full history, and deletes those that no other history lists.</summary>
    void Shorten(string player, string zone)
    {
        foreach (long match in database.Query(
            """
            DELETE FROM histories WHERE player = ?1 AND zone = ?2 AND match <= (
                SELECT match FROM histories WHERE player = ?1 AND zone = ?2 ORDER BY match DESC LIMIT 1 OFFSET ?3)
            RETURNING match
            """, row => row.GetInt64(0), player, zone, LongestHistory))
        {
            database.Execute(
                "DELETE FROM matches WHERE id = ?1 AND NOT EXISTS (SELECT 1 FROM histories WHERE match = ?1)", match);
        }
    }

    /// <summary>Sorts the newest match with an id below the given place into the histories that have room for it.</summary>
    long? SortOld(long place)
    {
        var found = database.Query(
            "SELECT id, zone, record FROM matches WHERE id < ?1 ORDER BY id DESC LIMIT 1",
            row => (Match: Read(row.GetInt64(0), row.GetString(2)), Zone: row.GetString(1)),
            place == 0 ? long.MaxValue : place);
        if (found.Count == 0) return null;
        var (match, zone) = found[0];
        AddToHistories(zone, match);
        long id = long.Parse(match.id);
        foreach (string player in match.playerIds)
            database.Execute("DELETE FROM match_players WHERE player = ?1 AND match = ?2", player, id);
        return id;
    }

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

    /// <summary>Clients compare these times with the server's clock, which they get in the same format.</summary>
    string Now() => time.GetUtcNow().UtcDateTime.ToString("O");

    static string ReadId(SqliteDataReader row) => $"{row.GetInt64(0)}";

    MatchDto Read(SqliteDataReader row) => Read(row.GetInt64(0), row.GetString(1));

    MatchDto Read(long id, string record)
    {
        MatchDto match;
        try
        {
            match = Json.Deserialize<MatchDto>(record);
        }
        catch (JsonException error)
        {
            // The database may be damaged. The other matches can still be listed.
            log.LogError(error, "The record of match {Match} can't be read", id);
            match = new();
        }
        match.id = $"{id}";
        return match;
    }
}
