using Zorvanta.Contract.Account;
using Zorvanta.Contract.Economy;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Economy;

/// <summary>Coins for those who come back, each day and for VIPs each month; who leaves none out gets more and more.</summary>
sealed class Bonuses(GameServer server, Database database, TimeProvider time) : IFeature
{
    internal const string Tables =
        """
        CREATE TABLE bonuses (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, reason TEXT NOT NULL,
            step INTEGER NOT NULL, period INTEGER NOT NULL, PRIMARY KEY (account, reason)) WITHOUT ROWID
        """;

    public void Register(Requests requests) { }

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        var today = time.GetUtcNow();
        int day = (int)(today - DateTimeOffset.UnixEpoch).TotalDays, month = today.Year * 12 + today.Month;
        var status = server.Players.Find(account.Id).vipStatus;
        var ladder = BonusLadder.Of(status);
        (answer.LoginBonus, answer.HasLoginBonus) = Climb(account.Id, "login bonus", day, ladder.CalculateLoginBonus);
        if (status.IsEnable())
            (answer.VipBonus, answer.HasVipBonus) = Climb(account.Id, "vip bonus", month, ladder.CalculateVipBonus);
    }

    /// <summary>Pays once a period. Whoever leaves one out begins again.</summary>
    (int Step, bool IsNew) Climb(long account, string reason, int period, Func<int, int> coins) => database.InTransaction(() =>
    {
        var (step, last) = database.Query(
            "SELECT step, period FROM bonuses WHERE account = ?1 AND reason = ?2", row => (row.GetInt32(0), row.GetInt32(1)),
            account, reason).FirstOrDefault();
        if (period <= last) return (step, false);
        step = period == last + 1 ? Math.Min(step + 1, BonusLadder.Steps) : 1;
        database.Execute(
            "INSERT OR REPLACE INTO bonuses (account, reason, step, period) VALUES (?1, ?2, ?3, ?4)",
            account, reason, step, period);
        server.Coins.Change(account, coins(step), reason, $"{period}");
        return (step, true);
    });
}
