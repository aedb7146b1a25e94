using Zorvanta.Server.Data;

namespace Zorvanta.Server.Economy;

/// <summary>
/// The ledger of all coins. For each player it lists what they have won and spent, summed up by reason. The balance in a player's
/// newest entry is what they have now.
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

    /// <summary>Older versions made an entry for each spin and each match. A chore sums them up.</summary>
    internal const string Sums = $"INSERT INTO chores (name) VALUES ('{SummingUp}')";

    const string SummingUp = "sum up coins";

    /// <summary>The key of an entry that sums up all changes with the same reason.</summary>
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
    /// Adds coins, or subtracts them when the amount is negative. Must be called in the same transaction as the change that the
    /// coins are for.
    /// </summary>
    /// <returns>False, with nothing changed, when the player has too few coins.</returns>
    public bool Change(long account, int amount, string reason)
    {
        if (!MayChange(account, ref amount, out int balance)) return false;
        Add(account, amount, balance, reason);
        return true;
    }

    /// <summary>Adds coins that a player can get only once, such as the prize for a level.</summary>
    /// <returns>False, with nothing changed, also when the player has got these coins before.</returns>
    public bool ChangeOnce(long account, int amount, string reason, string key) =>
        MayChange(account, ref amount, out int balance) && database.Execute(
            """
            INSERT INTO coins (account, amount, balance, reason, key, time) VALUES (?1, ?2, ?3, ?4, ?5, ?6)
            ON CONFLICT (account, reason, key) DO NOTHING
            """, account, amount, balance, reason, key, time.GetUtcNow().ToUnixTimeSeconds()) > 0;

    /// <param name="amount">Reduced if the balance would become larger than an integer can hold.</param>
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

    /// <summary>Adds the next old entry to the sum of its reason.</summary>
    long? SumUp(long place)
    {
        var (number, account, amount, reason, isSingle) = database.Query(
            """
            SELECT number, account, amount, reason, key <> ?2 AND reason <> 'slots level' FROM coins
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
