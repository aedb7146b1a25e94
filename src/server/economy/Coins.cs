using Zorvanta.Server.Data;

namespace Zorvanta.Server.Economy;

/// <summary>
/// The one book of all coins. Each change is an entry that also says what it leaves; nobody has coins that aren't entered here.
/// </summary>
public sealed class Coins(Database database, TimeProvider time)
{
    internal const string Tables =
        """
        CREATE TABLE coins (
            number INTEGER PRIMARY KEY AUTOINCREMENT, account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            amount INTEGER NOT NULL, balance INTEGER NOT NULL CHECK (balance >= 0),
            reason TEXT NOT NULL, key TEXT NOT NULL, time INTEGER NOT NULL, UNIQUE (account, reason, key));
        CREATE INDEX coins_by_account ON coins (account, number, balance);
        """;

    /// <summary>After it nobody asks for single bets and prizes any more.</summary>
    static readonly TimeSpan Memory = TimeSpan.FromDays(120);

    /// <summary>The key of an entry that stands for many.</summary>
    const string Sum = "sum";

    int lastDay;

    /// <summary>The account up to which today's old entries are summed up.</summary>
    long summedUp;

    public int Balance(long account) => database.Query(
        "SELECT balance FROM coins WHERE account = ?1 ORDER BY number DESC LIMIT 1", row => row.GetInt32(0), account)
        .FirstOrDefault();

    /// <summary>
    /// Gives coins, or takes them when the amount is negative. Call it in one transaction with what the coins are for.
    /// </summary>
    /// <param name="key">
    /// What the change is for, such as a match's id: the same reason and key change an account's coins only once.
    /// </param>
    /// <returns>False, and nothing has changed, when the player has too few coins or the change is in the book already.</returns>
    public bool Change(long account, int amount, string reason, string key)
    {
        int balance = Balance(account);
        if (balance + (long)amount < 0) return false;
        // Nobody loses coins by winning more than can be counted.
        amount = Math.Min(amount, int.MaxValue - balance);
        return database.Execute(
            """
            INSERT INTO coins (account, amount, balance, reason, key, time) VALUES (?1, ?2, ?3, ?4, ?5, ?6)
            ON CONFLICT (account, reason, key) DO NOTHING
            """, account, amount, balance + amount, reason, key, time.GetUtcNow().ToUnixTimeSeconds()) > 0;
    }

    /// <summary>For a change that nothing else can name: it is one of its own each time.</summary>
    public bool Change(long account, int amount, string reason) => Change(account, amount, reason, $"{Guid.NewGuid():N}");

    /// <summary>Sums up what is old, a player a turn, so that nobody waits for it.</summary>
    internal void Advance()
    {
        if (lastDay != time.Today) (lastDay, summedUp) = (time.Today, 0);
        if (summedUp == long.MaxValue) return;
        summedUp = database.Query(
            "SELECT account FROM coins WHERE account > ?1 ORDER BY account LIMIT 1", row => row.GetInt64(0), summedUp)
            .SingleOrDefault(long.MaxValue);
        if (summedUp < long.MaxValue) database.InTransaction(() => SumUp(summedUp));
    }

    /// <summary>One entry a reason stays. Those that have a name are kept: they say what must not be booked twice.</summary>
    void SumUp(long account)
    {
        const string old = "account = ?1 AND time < ?2 AND (length(key) = 32 OR key = ?3)";
        long end = (time.GetUtcNow() - Memory).ToUnixTimeSeconds();
        foreach (var (reason, last, amount) in database.Query(
            $"SELECT reason, MAX(number), SUM(amount) FROM coins WHERE {old} GROUP BY reason HAVING COUNT(*) > 1",
            row => (row.GetString(0), row.GetInt64(1), row.GetInt64(2)), account, end, Sum))
        {
            database.Execute(
                $"DELETE FROM coins WHERE {old} AND reason = ?4 AND number < ?5", account, end, Sum, reason, last);
            database.Execute("UPDATE coins SET amount = ?2, key = ?3 WHERE number = ?1", last, amount, Sum);
        }
    }
}
