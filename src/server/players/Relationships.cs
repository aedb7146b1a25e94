using Zorvanta.Contract;
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Chat;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Players;

/// <summary>
/// The friends and the blocked players of each player, and reports about players. Nobody can be both friend and blocked.
/// </summary>
sealed class Relationships(GameServer server, Database database, TimeProvider time) : IFeature
{
    internal const string Tables =
        """
        CREATE TABLE relationships (
            number INTEGER PRIMARY KEY, account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            other INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, is_friend INTEGER NOT NULL, UNIQUE (account, other));
        CREATE INDEX relationships_by_other ON relationships (other);
        CREATE TABLE reports (
            number INTEGER PRIMARY KEY, account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            reported INTEGER NOT NULL, reason TEXT NOT NULL, time INTEGER NOT NULL);
        CREATE INDEX reports_by_account ON reports (account, time);
        """;

    /// <summary>The last chat messages of both players, which <see cref="NoReportedLines"/> deletes.</summary>
    internal const string ReportedLines = "ALTER TABLE reports ADD COLUMN lines TEXT NOT NULL DEFAULT ''";

    /// <summary>
    /// Deletes these messages. Removing only the column would leave copies in the file, so the whole table is replaced, and the
    /// place of the old one is overwritten.
    /// </summary>
    internal const string NoReportedLines =
        """
        PRAGMA secure_delete = ON;
        CREATE TABLE new_reports (
            number INTEGER PRIMARY KEY, account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            reported INTEGER NOT NULL, reason TEXT NOT NULL, time INTEGER NOT NULL);
        INSERT INTO new_reports SELECT number, account, reported, reason, time FROM reports;
        DROP TABLE reports;
        ALTER TABLE new_reports RENAME TO reports;
        CREATE INDEX reports_by_account ON reports (account, time);
        PRAGMA secure_delete = OFF;
        """;

    /// <summary>How long reports are kept; the operator has read them by then.</summary>
    static readonly TimeSpan LifeOfReport = TimeSpan.FromDays(90);

    const int LongestReason = 1000, ReportsPerDay = 50, MostListed = 20, MostReports = 20_000;

    /// <summary>The players about whose friendship a session has been notified, so that it isn't notified twice.</summary>
    readonly Dictionary<Session, HashSet<long>> told = [];

    public void Register(Requests requests)
    {
        requests.OnZone<ModifyFriendsRequest>(ExtensionRequestTypes.ADD_FRIEND_REQUEST, Befriend);
        requests.OnZone<ModifyFriendsRequest>(ExtensionRequestTypes.REMOVE_FRIEND_REQUEST, (session, request) =>
            Remove(session, request.FriendIds, isFriend: true));
        requests.OnZone<ModifyBlockedPlayersRequest>(ExtensionRequestTypes.BLOCK_PLAYERS_REQUEST, (session, request) =>
            Add(session, request.BlockedIds, isFriend: false, RelationshipLimits.Blocked));
        requests.OnZone<ModifyBlockedPlayersRequest>(ExtensionRequestTypes.UNBLOCK_PLAYERS_REQUEST, (session, request) =>
            Remove(session, request.BlockedIds, isFriend: false));
        requests.OnZone<PlayerFriendsRequest>(ExtensionRequestTypes.USER_FRIEND_REQUEST, (session, request) => session.Respond(
            ExtensionRequestTypes.USER_FRIEND_RESPONSE,
            new PlayerFriendsResponse { UserId = request.UserId, FriendIds = Find(Read(request.UserId), isFriend: true) }));
        requests.OnZone<ReportPlayerRequest>(ExtensionRequestTypes.REPORT_PLAYER_REQUEST, Report);
        server.Operator.On("reports", "", "lists the last reports about players", _ => ListReports());
    }

    public void OnLogin(Session session, LoginResult answer)
    {
        if (session.Account is not { } account) return;
        (answer.FriendIds, answer.BlockedIds) = (Find(account.Id, isFriend: true), Find(account.Id, isFriend: false));
    }

    public void OnLogout(Session session) => told.Remove(session);

    public bool IsFriend(long account, long other) => Is(account, other, isFriend: true);

    public bool IsBlocked(long account, long other) => Is(account, other, isFriend: false);

    /// <summary>Returns the players who have blocked a player.</summary>
    public HashSet<long> FindWhoBlocked(long account) => [.. database.Query(
        "SELECT account FROM relationships WHERE other = ?1 AND is_friend = 0", row => row.GetInt64(0), account)];

    /// <summary>Adds friends. Those who are online get a notification, once per session.</summary>
    void Befriend(Session session, ModifyFriendsRequest request)
    {
        foreach (long added in Add(session, request.FriendIds, isFriend: true, RelationshipLimits.Friends(Status(session))))
        {
            long account = session.Account!.Id;
            if (server.FindSession(added) is not { } other || IsBlocked(added, account)) continue;
            if (!told.TryGetValue(other, out var friends)) told.Add(other, friends = []);
            if (!friends.Add(account)) continue;
            other.Respond(ExtensionRequestTypes.FRIEND_NOTICE, new FriendNotice
            {
                Username = session.User!.Name,
                UserId = $"{account}",
            });
        }
    }

    /// <summary>Adds players up to the limit, without those that don't exist, and returns the added ones.</summary>
    List<long> Add(Session session, List<string> ids, bool isFriend, int limit) => database.InTransaction(() =>
    {
        List<long> added = [];
        long account = session.Account!.Id;
        int room = limit - Find(account, isFriend).Count;
        foreach (long id in ids.Select(Read))
        {
            if (added.Count >= room) break;
            int changed = database.Execute(
                """
                INSERT INTO relationships (account, other, is_friend) SELECT ?1, id, ?3 FROM accounts WHERE id = ?2 AND id <> ?1
                ON CONFLICT DO UPDATE SET is_friend = excluded.is_friend WHERE is_friend <> excluded.is_friend
                """, account, id, isFriend);
            if (changed > 0) added.Add(id);
        }
        return added;
    });

    void Remove(Session session, List<string> ids, bool isFriend) => database.InTransaction(() =>
    {
        foreach (string id in ids)
        {
            database.Execute("DELETE FROM relationships WHERE account = ?1 AND other = ?2 AND is_friend = ?3",
                session.Account!.Id, Read(id), isFriend);
        }
    });

    bool Is(long account, long other, bool isFriend) => database.Query(
        "SELECT 1 FROM relationships WHERE account = ?1 AND other = ?2 AND is_friend = ?3", row => true,
        account, other, isFriend).Count > 0;

    List<string> Find(long account, bool isFriend) => database.Query(
        "SELECT other FROM relationships WHERE account = ?1 AND is_friend = ?2 ORDER BY number", row => $"{row.GetInt64(0)}",
        account, isFriend);

    void Report(Session session, ReportPlayerRequest request)
    {
        if (request.Reason.Length > LongestReason) throw new SfsException("The reason is too long.");
        var now = time.GetUtcNow();
        database.Execute(
            """
            INSERT INTO reports (account, reported, reason, time) SELECT ?1, id, ?3, ?4 FROM accounts
            WHERE id = ?2 AND (SELECT COUNT(*) FROM reports WHERE account = ?1 AND time > ?5) < ?6
            """,
            session.Account!.Id, Read(request.ReportedId), request.Reason, now.ToUnixTimeSeconds(),
            now.AddDays(-1).ToUnixTimeSeconds(), ReportsPerDay);
        ForgetOldReports();
    }

    /// <summary>Deletes up to two old reports for each new one, so that their number doesn't grow.</summary>
    void ForgetOldReports() => database.Execute(
        """
        DELETE FROM reports WHERE number IN (SELECT number FROM reports ORDER BY number LIMIT 2)
            AND (time < ?1 OR number <= (SELECT MAX(number) FROM reports) - ?2)
        """, (time.GetUtcNow() - LifeOfReport).ToUnixTimeSeconds(), MostReports);

    /// <summary>Lists the last reports, newest last, where the operator sees them first in the console.</summary>
    string ListReports()
    {
        var reports = database.Query(
            """
            SELECT time, reporter.name, reported.name, reason FROM reports
            JOIN accounts AS reporter ON reporter.id = account JOIN accounts AS reported ON reported.id = reported
            ORDER BY number DESC LIMIT ?1
            """,
            row => $"{Operator.Show(row.GetInt64(0))} {row.GetString(1)} reports {row.GetString(2)}: "
                + ChatLine.Clean(row.GetString(3)),
            MostListed);
        return reports.Count == 0 ? "Nobody has been reported" : string.Join('\n', Enumerable.Reverse(reports));
    }

    VipStatusDto Status(Session session) => server.Players.Find(session.Account!.Id).vipStatus;

    /// <summary>Returns 0, which is no account, for an id that isn't a number.</summary>
    static long Read(string id) => long.TryParse(id, out long account) ? account : 0;
}
