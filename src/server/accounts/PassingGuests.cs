using Zorvanta.Contract.Account;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Accounts;

/// <summary>
/// Forgets guests who looked in, never played and didn't come back. Whoever has a name or a password, has played, owns something
/// or is somebody's friend stays for good.
/// </summary>
sealed class PassingGuests
{
    static readonly TimeSpan Patience = TimeSpan.FromDays(60);

    readonly Database database;
    readonly TimeProvider time;

    public PassingGuests(Database database, TimeProvider time, Chores chores)
    {
        (this.database, this.time) = (database, time);
        chores.AddDaily(ForgetNext);
    }

    long? ForgetNext(long place)
    {
        var (id, hasPassed) = database.Query(
            """
            SELECT id, hash IS NULL AND length(name) = ?4 AND name GLOB ?5 AND created < ?2 AND NOT is_closed
                AND NOT EXISTS (SELECT 1 FROM bonuses WHERE account = id AND period > ?3)
                AND NOT EXISTS (SELECT 1 FROM scores WHERE account = id)
                AND NOT EXISTS (SELECT 1 FROM match_tallies WHERE player = CAST(id AS TEXT))
                AND NOT EXISTS (SELECT 1 FROM slots_players WHERE account = id AND machine <> 'free coins')
                AND NOT EXISTS (SELECT 1 FROM products WHERE account = id)
                AND NOT EXISTS (SELECT 1 FROM relationships WHERE account = id OR other = id)
                AND NOT EXISTS (SELECT 1 FROM players WHERE account = id AND is_vip)
            FROM accounts WHERE id > ?1 ORDER BY id LIMIT 1
            """, row => (row.GetInt64(0), row.GetBoolean(1)), place, (time.GetUtcNow() - Patience).ToUnixTimeSeconds(),
            time.Today - Patience.Days, PlayerName.GuestPrefix.Length + PlayerName.GuestDigits, $"{PlayerName.GuestPrefix}*")
            .SingleOrDefault();
        if (id == 0) return null;
        if (hasPassed) database.Execute("DELETE FROM accounts WHERE id = ?1", id);
        return id;
    }
}
