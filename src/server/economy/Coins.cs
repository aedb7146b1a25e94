using Zorvanta.Server.Data;

namespace Zorvanta.Server.Economy;

/// <summary>
/// The one book of all coins. It says for each player what he has won and spent for which reason; nobody has coins that aren't
/// entered here. The newest of his entries says how many they are.
/// </summary>
public sealed class Coins
{
    internal const string Tables =
        """
        CREATE TABLE coins (
            number INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            amount INTEGER NOT NULL, balance INTEGER NOT NULL CHECK (balance >= 0),
            reason TEXT NOT NULL, key TEXT NOT NULL, time INTEGER NOT NULL, UNIQUE (account, reason, key));
        CREATE INDEX coins_by_account ON coins (account, number, balance);
        """;

    /// <summary>Servers before this one made an entry for each spin and each match.</summary>
    internal const string Sums = $"INSERT INTO chores (name) VALUES ('{SummingUp}')";

    const string SummingUp = "sum up coins";

    /// <summary>The key of an entry that stands for all changes with its reason.</summary>
    const string Sum = "sum";

    readonly Database database;
    readonly TimeProvider time;

    public Coins(Database database, TimeProvider time, Chores chores)
    {
        (this.database, this.time) = (database, time);
        chores.AddLeft(SummingUp, SumUp);
    }

    public int Balance(long account) => database.Query(
        "SELECT balance FROM coins WHERE account = ?1 ORDER BY number DESC LIMIT 1", row => row.GetInt32(0), account)
        .FirstOrDefault();

    /// <summary>
    /// Gives coins, or takes them when the amount is negative. Call it in one transaction with what the coins are for.
    /// </summary>
    /// <returns>False, and nothing has changed, when the player has too few coins.</returns>
    public bool Change(long account, int amount, string reason)
    {
        if (!MayChange(account, ref amount, out int balance)) return false;
        Add(account, amount, balance, reason);
        return true;
    }

    /// <summary>For what a player gets only once in his life, such as the coins for a level.</summary>
    /// <returns>False, and nothing has changed, also when he has got it already.</returns>
    public bool ChangeOnce(long account, int amount, string reason, string key) =>
        MayChange(account, ref amount, out int balance) && database.Execute(
            """
            INSERT INTO coins (account, amount, balance, reason, key, time) VALUES (?1, ?2, ?3, ?4, ?5, ?6)
            ON CONFLICT (account, reason, key) DO NOTHING
            """, account, amount, balance, reason, key, time.GetUtcNow().ToUnixTimeSeconds()) > 0;

    /// <param name="amount">Nobody loses coins by winning more than can be counted.</param>
    bool MayChange(long account, ref int amount, out int balance)
    {
        int before = Balance(account);
        amount = Math.Min(amount, int.MaxValue - before);
        long after = before + (long)amount;
        balance = (int)Math.Max(0, after);
        return after >= 0;
    }

    void Add(long account, long amount, int balance, string reason) => database.Execute(
        """
        INSERT OR REPLACE INTO coins (account, amount, balance, reason, key, time) VALUES (?1, ?2 + COALESCE(
            (SELECT amount FROM coins WHERE account = ?1 AND reason = ?4 AND key = ?5), 0), ?3, ?4, ?5, ?6)
        """, account, amount, balance, reason, Sum, time.GetUtcNow().ToUnixTimeSeconds());

    /// <summary>Adds a single entry to the sum of its reason.</summary>
    long? SumUp(long place)
    {
        var (number, account, amount, reason, isSingle) = database.Query(
            """
            SELECT number, account, amount, reason, key <> ?2 AND reason NOT IN ('full topic', 'slots level') FROM coins
            WHERE number > ?1 ORDER BY number LIMIT 1
            """, row => (row.GetInt64(0), row.GetInt64(1), row.GetInt64(2), row.GetString(3), row.GetBoolean(4)), place, Sum)
            .SingleOrDefault();
        if (number == 0) return null;
        if (isSingle)
        {
            int balance = Balance(account);
            database.Execute("DELETE FROM coins WHERE number = ?1", number);
            Add(account, amount, balance, reason);
        }
        return number;
    }
}
