using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Economy;

/// <summary>Coins for players who log in, each day and for VIPs each month. They grow with each period in a row.</summary>
public sealed class Bonuses : IFeature
{
    internal const string Tables =
        """
        CREATE TABLE bonuses (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, reason TEXT NOT NULL,
            step INTEGER NOT NULL, period INTEGER NOT NULL, PRIMARY KEY (account, reason)) WITHOUT ROWID
        """;

    readonly GameServer server;
    readonly Database database;
    readonly Households households;
    readonly TimeProvider time;
    readonly Queue<Session> present = [];
    int today;

    internal Bonuses(GameServer server, Database database, Households households, TimeProvider time)
    {
        (this.server, this.database, this.households, this.time) = (server, database, households, time);
        today = time.Today;
    }

    /// <summary>
    /// Also pays the players who are connected when a day begins; one per call, so that it doesn't delay others.
    /// </summary>
    public void Advance()
    {
        if (today != time.Today)
        {
            today = time.Today;
            foreach (var session in server.Sessions) present.Enqueue(session);
        }
        if (present.TryDequeue(out var next) && next.IsOpen) BeginDay(next);
    }

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        var status = server.Players.Find(account.Id).vipStatus;
        server.Guard(() => (answer.LoginBonus, answer.HasLoginBonus) = PayDay(session, status));
        server.Guard(() => (answer.VipBonus, answer.HasVipBonus) = PayVip(account.Id, status));
    }

    void BeginDay(Session session)
    {
        if (session.Account is not { } account) return;
        var status = server.Players.Find(account.Id).vipStatus;
        var (day, isNewDay) = PayDay(session, status);
        var (month, isNewMonth) = PayVip(account.Id, status);
        if (!isNewDay && !isNewMonth) return;
        session.Respond(ExtensionRequestTypes.DAY_BEGINS, new DayBeginsResponse
        {
            LoginBonus = day,
            HasLoginBonus = isNewDay,
            VipBonus = month,
            HasVipBonus = isNewMonth,
            SlotsFreeCoins = server.FreeCoins.Available(session),
        });
        server.Players.Tell(session);
    }

    (int Day, bool IsNew) PayDay(Session session, VipStatusDto status) => households.Reach(session)
        ? Climb(session.Account!.Id, "login bonus", time.Today, BonusLadder.Of(status).CalculateLoginBonus) : default;

    /// <summary>Pays the first VIP bonus to a player who has just become VIP, and notifies the client.</summary>
    internal void Celebrate(Session session)
    {
        var status = server.Players.Find(session.Account!.Id).vipStatus;
        var (month, isNew) = PayVip(session.Account.Id, status);
        if (!isNew) return;
        server.Players.Tell(session);
        session.Respond(ExtensionRequestTypes.VIP_BONUS_DUE_SUBSCRIPTION_UPDATE, new VipBonusDueSubsriptionResponse
        {
            VipBonus = month,
            IsVip = status.IsEnable(),
            IsPremium = status.IsPremium(),
        });
    }

    (int Month, bool IsNew) PayVip(long account, VipStatusDto status)
    {
        if (!status.IsEnable()) return default;
        var today = time.GetLocalNow();
        return Climb(account, "vip bonus", today.Year * 12 + today.Month, BonusLadder.Of(status).CalculateVipBonus);
    }

    /// <summary>Pays the bonus once per period. Players who leave out a period begin again at the first step.</summary>
    (int Step, bool IsNew) Climb(long account, string reason, int period, Func<int, int> coins) => database.InTransaction(() =>
    {
        var (step, last) = database.Query(
            "SELECT step, period FROM bonuses WHERE account = ?1 AND reason = ?2", row => (row.GetInt32(0), row.GetInt32(1)),
            account, reason).FirstOrDefault();
        if (period < last)
        {
            // The server's clock was ahead at the last payment. Store the real period, so that the player can continue with the
            // next one.
            database.Execute("UPDATE bonuses SET period = ?3 WHERE account = ?1 AND reason = ?2", account, reason, period);
        }
        if (period <= last) return (step, false);
        step = period == last + 1 ? Math.Min(step + 1, BonusLadder.Steps) : 1;
        database.Execute(
            "INSERT OR REPLACE INTO bonuses (account, reason, step, period) VALUES (?1, ?2, ?3, ?4)",
            account, reason, step, period);
        return (step, server.Coins.Change(account, coins(step), reason));
    });
}
