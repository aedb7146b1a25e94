using Zorvanta.Contract.Account;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Accounts;

/// <summary>Finds accounts by any part of their names, with an index that stays fast for millions of names.</summary>
public sealed class NameSearch
{
    /// <summary>Names of existing accounts are added by a chore.</summary>
    internal const string Tables =
        $"""
        CREATE VIRTUAL TABLE names USING fts5(name, content='', contentless_delete=1, tokenize='trigram');
        CREATE TRIGGER account_added AFTER INSERT ON accounts BEGIN
            INSERT INTO names (rowid, name) VALUES (new.id, new.name);
        END;
        CREATE TRIGGER account_renamed AFTER UPDATE OF name ON accounts BEGIN
            DELETE FROM names WHERE rowid = new.id;
            INSERT INTO names (rowid, name) VALUES (new.id, new.name);
        END;
        CREATE TRIGGER account_removed AFTER DELETE ON accounts BEGIN
            DELETE FROM names WHERE rowid = old.id;
        END;
        INSERT INTO chores (name) VALUES ('{Listing}');
        """;

    const string Listing = "list names";

    /// <summary>The index contains sequences of three letters, so it can't find shorter texts.</summary>
    const int LettersAtOnce = 3;

    /// <summary>How many names are compared when the index can't be used, and how many accounts are returned.</summary>
    const int MostCompared = 500, MostFound = 50;

    readonly Database database;

    public NameSearch(Database database, Chores chores)
    {
        this.database = database;
        chores.AddLeft(Listing, ListNext);
    }

    /// <summary>
    /// Returns the accounts whose names begin with the text, shortest first, and then those that contain it. Names have no
    /// blanks, so of "Guest 12ab" only the digits are searched.
    /// </summary>
    public List<string> Find(string text)
    {
        string part = text.Split(' ')[^1];
        if (part.Length == 0 || !part.All(PlayerName.IsLetter)) return [];
        var beginning = Query(
            """
            SELECT id FROM (SELECT id, name FROM accounts WHERE name >= ?1 AND name < ?1 || '~' ORDER BY name LIMIT ?2)
            ORDER BY length(name), name LIMIT ?3
            """, part, MostCompared, MostFound);
        if (beginning.Count == MostFound) return beginning;
        // With many players, enough names begin with one or two given letters, so a search of only some of the others will do.
        var holding = part.Length < LettersAtOnce
            ? Query(
                """
                SELECT id FROM (SELECT id, name FROM accounts ORDER BY name LIMIT ?2) WHERE instr(lower(name), lower(?1)) > 0
                LIMIT ?3
                """, part, MostCompared, MostFound)
            : Query("SELECT rowid FROM names WHERE names MATCH ?1 LIMIT ?2", $"\"{part}\"", MostFound);
        return [.. beginning.Union(holding).Take(MostFound)];
    }

    List<string> Query(string sql, params ReadOnlySpan<object?> values) =>
        database.Query(sql, row => $"{row.GetInt64(0)}", values);

    long? ListNext(long place)
    {
        var (id, name) = database.Query(
            "SELECT id, name FROM accounts WHERE id > ?1 ORDER BY id LIMIT 1", row => (row.GetInt64(0), row.GetString(1)), place)
            .SingleOrDefault();
        if (name == null) return null;
        database.Execute("INSERT OR REPLACE INTO names (rowid, name) VALUES (?1, ?2)", id, name);
        return id;
    }
}
