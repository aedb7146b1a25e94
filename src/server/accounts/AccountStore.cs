using System.Security.Cryptography;
using System.Text;
using Zorvanta.Contract.Account;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Accounts;

/// <summary>Stores the accounts. Passwords and tokens are stored only as hashes.</summary>
public sealed class AccountStore(Database database, TimeProvider time)
{
    internal const string Tables = """
        CREATE TABLE IF NOT EXISTS accounts (
            id INTEGER PRIMARY KEY AUTOINCREMENT, name TEXT NOT NULL UNIQUE COLLATE NOCASE, email TEXT UNIQUE COLLATE NOCASE,
            salt BLOB, rounds INTEGER, hash BLOB, created INTEGER NOT NULL);
        CREATE TABLE IF NOT EXISTS tokens (
            number INTEGER PRIMARY KEY AUTOINCREMENT, hash BLOB NOT NULL UNIQUE,
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE);
        """;

    internal const string Closing = "ALTER TABLE accounts ADD COLUMN is_closed INTEGER NOT NULL DEFAULT 0";

    /// <summary>
    /// Keeps a player's guest name when they choose a name, as clients and match records may still contain it. For players who
    /// chose a name earlier, it is taken from the records of their matches.
    /// </summary>
    internal const string FormerNames =
        """
        ALTER TABLE accounts ADD COLUMN former_name TEXT COLLATE NOCASE;
        CREATE INDEX accounts_by_former_name ON accounts (former_name);
        UPDATE accounts SET former_name = (
            SELECT called FROM (
                SELECT json_extract(record, '$.matchFinishInfo.results.server.' || CASE
                    WHEN EXISTS (SELECT 1 FROM coins
                        WHERE account = accounts.id AND reason = 'match won' AND key = CAST(match AS TEXT))
                    THEN 'first' ELSE 'second' END || 'PositionNames[0]') AS called
                FROM match_players JOIN matches ON matches.id = match WHERE player = CAST(accounts.id AS TEXT))
            WHERE length(called) = 14 AND called GLOB 'G_*' AND called NOT IN (SELECT name FROM accounts)
            GROUP BY called ORDER BY COUNT(*) DESC LIMIT 1)
        WHERE NOT (length(name) = 14 AND name GLOB 'G_*');
        """;

    /// <summary>Indexes for rows that are deleted with an account or searched by one.</summary>
    internal const string Indexes =
        """
        CREATE INDEX tokens_by_account ON tokens (account);
        CREATE INDEX waiting_lines_by_sender ON waiting_lines (sender);
        CREATE INDEX introductions_by_other ON introductions (other);
        CREATE INDEX slots_tournaments_by_account ON slots_tournaments (account);
        """;

    /// <summary>On how many computers an account can stay logged in. A new token replaces the oldest one.</summary>
    const int TokensPerAccount = 10;

    /// <summary>
    /// Creates an account. Returns null when the name or the e-mail address is taken, or when the name looks like an address. A
    /// player's former name counts as taken, here and below: old messages and lists still refer to them by it.
    /// </summary>
    public Account? Create(string name, string? email = null, PasswordHash? password = null) =>
        IsEmail(name) ? null : database.Query(
        """
        INSERT INTO accounts (name, email, salt, rounds, hash, created) SELECT ?1, ?2, ?3, ?4, ?5, ?6
        WHERE NOT EXISTS (SELECT 1 FROM accounts WHERE former_name = ?1)
        ON CONFLICT DO NOTHING RETURNING id, name, email
        """,
        ReadAccount, name, email, password?.Salt, password?.Rounds, password?.Hash, time.GetUtcNow().ToUnixTimeSeconds())
        .SingleOrDefault();

    /// <summary>
    /// Finds an account with a password, by its e-mail address, by its name or by the name that clients display.
    /// </summary>
    public (Account Account, PasswordHash Password)? FindWithPassword(string nameOrEmail) => database.Query(
        $"""
        SELECT id, name, email, salt, rounds, hash FROM accounts
        WHERE {(IsEmail(nameOrEmail) ? "email" : "name")} = ?1 AND hash IS NOT NULL
        """,
        row => ((Account, PasswordHash)?)(
            ReadAccount(row), new(row.GetFieldValue<byte[]>(3), row.GetInt32(4), row.GetFieldValue<byte[]>(5))),
        nameOrEmail).FirstOrDefault()
        ?? (FindShown(nameOrEmail) is [var shown] && shown.Name != nameOrEmail ? FindWithPassword(shown.Name) : null);

    /// <summary>Returns null for an account that has only tokens.</summary>
    public PasswordHash? FindPassword(long account) => database.Query(
        "SELECT salt, rounds, hash FROM accounts WHERE id = ?1 AND hash IS NOT NULL",
        row => new PasswordHash(row.GetFieldValue<byte[]>(0), row.GetInt32(1), row.GetFieldValue<byte[]>(2)), account)
        .SingleOrDefault();

    /// <summary>
    /// Whether this is still the account's password. It may have been changed while another thread was checking the old one.
    /// </summary>
    public bool IsPassword(long account, PasswordHash password) =>
        FindPassword(account) is { } current && current.Hash.AsSpan().SequenceEqual(password.Hash);

    public bool IsNameTaken(string name) =>
        database.Query("SELECT 1 FROM accounts WHERE name = ?1 OR former_name = ?1", _ => true, name).Count > 0;

    public bool IsEmailTaken(string email) =>
        database.Query("SELECT 1 FROM accounts WHERE email = ?1", _ => true, email).Count > 0;

    /// <summary>
    /// Renames an account. Returns false when the name is taken, or when the account has been renamed meanwhile.
    /// </summary>
    public bool Rename(Account account, string name) => !IsEmail(name) && database.Execute(
        """
        UPDATE OR IGNORE accounts SET name = ?3, former_name = name
        WHERE id = ?1 AND name = ?2 AND NOT EXISTS (SELECT 1 FROM accounts WHERE former_name = ?3)
        """, account.Id, account.Name, name) > 0;

    /// <summary>
    /// Gives an account without an address its name, address and password. Returns false when it has an address already, or when
    /// the name or the address is taken. A first password leaves the other ways to log in as they are.
    /// </summary>
    public bool Secure(Account account, string name, string email, PasswordHash password) => database.InTransaction(() =>
    {
        bool hadPassword = FindPassword(account.Id) != null;
        bool isSecured = !IsEmail(name) && database.Execute(
            """
            UPDATE OR IGNORE accounts SET name = ?3, former_name = CASE name WHEN ?3 THEN former_name ELSE name END,
                email = ?4, salt = ?5, rounds = ?6, hash = ?7
            WHERE id = ?1 AND name = ?2 AND email IS NULL
                AND NOT EXISTS (SELECT 1 FROM accounts WHERE former_name = ?3 AND id <> ?1)
            """, account.Id, account.Name, name, email, password.Salt, password.Rounds, password.Hash) > 0;
        if (isSecured && hadPassword) EndOtherAccess(account.Id);
        return isSecured;
    });

    public void ChangePassword(long account, PasswordHash password) => database.InTransaction(() =>
    {
        database.Execute(
            "UPDATE accounts SET salt = ?2, rounds = ?3, hash = ?4 WHERE id = ?1",
            account, password.Salt, password.Rounds, password.Hash);
        EndOtherAccess(account);
    });

    /// <summary>Removes the e-mail address, so that <see cref="Secure"/> can set a new one.</summary>
    public void RemoveEmail(long account) => database.Execute("UPDATE accounts SET email = NULL WHERE id = ?1", account);

    /// <summary>Finds the account of a request by its id, or by its name when the id is empty.</summary>
    public Account? FindMeant(string id, string name) => id.Length == 0 ? FindByName(name) : database.Query(
        "SELECT id, name, email FROM accounts WHERE id = ?1", ReadAccount, long.TryParse(id, out long account) ? account : 0)
        .SingleOrDefault();

    /// <summary>Finds the account that has or had the name. Returns null when there are two.</summary>
    public Account? FindByName(string name) => FindAllByName(name) is [var account] ? account : null;

    /// <summary>
    /// Finds the accounts that clients display by this text: a name or, for guests, their digits, with or without the word
    /// "Guest" before them.
    /// </summary>
    public List<Account> FindShown(string text) => FindAllByName(text) is { Count: > 0 } found ? found : database.Query(
        """
        SELECT id, name, email FROM accounts WHERE id IN (SELECT rowid FROM names WHERE names MATCH ?3)
            AND length(name) = ?2 AND name GLOB ?1
        """,
        ReadAccount, $"{PlayerName.GuestPrefix}*{Digits(text)}", PlayerName.GuestPrefix.Length + PlayerName.GuestDigits,
        $"\"{Digits(text)}\"");

    public bool IsClosed(Account account) =>
        database.Query("SELECT 1 FROM accounts WHERE id = ?1 AND is_closed", _ => true, account.Id).Count > 0;

    /// <summary>Closes or opens an account. Nobody can log in to a closed one, but it keeps its data.</summary>
    public void SetClosed(Account account, bool isClosed) =>
        database.Execute("UPDATE accounts SET is_closed = ?2 WHERE id = ?1", account.Id, isClosed);

    public Account? FindByToken(string token) => database.Query(
        "SELECT id, name, email FROM accounts WHERE id = (SELECT account FROM tokens WHERE hash = ?1)",
        ReadAccount, HashToken(token)).SingleOrDefault();

    /// <summary>Creates a token that logs in to this account.</summary>
    public string IssueToken(Account account)
    {
        string token = RandomNumberGenerator.GetHexString(40, lowercase: true);
        database.InTransaction(() =>
        {
            database.Execute("INSERT INTO tokens (hash, account) VALUES (?1, ?2)", HashToken(token), account.Id);
            database.Execute(
                """
                DELETE FROM tokens WHERE account = ?1 AND number NOT IN
                    (SELECT number FROM tokens WHERE account = ?1 ORDER BY number DESC LIMIT ?2)
                """, account.Id, TokensPerAccount);
        });
        return token;
    }

    /// <summary>
    /// Logs all computers out and unlinks the Facebook profile: whoever knew the former password may have added their own.
    /// </summary>
    void EndOtherAccess(long account)
    {
        database.Execute("DELETE FROM tokens WHERE account = ?1", account);
        database.Execute("DELETE FROM facebook_accounts WHERE account = ?1", account);
    }

    List<Account> FindAllByName(string name) => database.Query(
        "SELECT id, name, email FROM accounts WHERE name = ?1 OR former_name = ?1", ReadAccount, name);

    /// <summary>
    /// Names can't be e-mail addresses. Otherwise players could take over a log-in by choosing somebody else's address as their
    /// name.
    /// </summary>
    static bool IsEmail(string text) => text.Contains('@');

    // Tokens are long and random, so a fast hash without salt is enough.
    static byte[] HashToken(string token) => SHA256.HashData(Encoding.UTF8.GetBytes(token));

    /// <summary>Returns the digits of a guest's displayed name, or a text that matches nothing when there are none.</summary>
    static string Digits(string text) =>
        text.Split(' ')[^1] is { Length: PlayerName.ShownGuestDigits } digits && digits.All(char.IsAsciiHexDigit)
            ? digits.ToLowerInvariant() : "-";

    static Account ReadAccount(Microsoft.Data.Sqlite.SqliteDataReader row) =>
        new(row.GetInt64(0), row.GetString(1), row.IsDBNull(2) ? null : row.GetString(2));
}
