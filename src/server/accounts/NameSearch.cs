using Zorvanta.Contract.Account;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Accounts;

/// <summary>Finds accounts by any part of their names, however many there are.</summary>
public sealed class NameSearch
{
    /// <summary>Those that are there already are added little by little.</summary>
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

    /// <summary>The names are listed by three letters that follow each other.</summary>
    const int LettersAtOnce = 3;

    /// <summary>Of those that match, the best are told.</summary>
    const int MostCompared = 500, MostFound = 50;

    readonly Database database;

    public NameSearch(Database database, Chores chores)
    {
        this.database = database;
        chores.AddLeft(Listing, ListNext);
    }

    /// <summary>The likeliest first. No name has a blank: of "Guest 12ab" the digits count.</summary>
    public List<string> Find(string text)
    {
        string part = text.Split(' ')[^1];
        if (part.Length == 0 || !part.All(PlayerName.IsLetter)) return [];
        // Where many play, so many names begin with a letter or two that nobody misses the others.
        string holding = part.Length < LettersAtOnce
            ? "id IN (SELECT id FROM accounts ORDER BY name LIMIT ?3) AND instr(lower(name), lower(?1)) > 0 AND ?2 <> ''"
            : "id IN (SELECT rowid FROM names WHERE names MATCH ?2 LIMIT ?3)";
        return database.Query(
            $"""
            SELECT id FROM (
                SELECT id, name FROM (SELECT id, name FROM accounts WHERE name >= ?1 AND name < ?1 || '~' ORDER BY name LIMIT ?3)
                UNION SELECT id, name FROM accounts WHERE {holding})
            ORDER BY instr(lower(name), lower(?1)), length(name), name LIMIT ?4
            """, row => $"{row.GetInt64(0)}", part, $"\"{part}\"", MostCompared, MostFound);
    }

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
