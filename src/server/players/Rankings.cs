/*
 * Answers ranking requests from the scores table and gives monthly medals by the same order: more
 * points first and, on equal points, the higher account id first. List and TellPlaces build a
 * Ranking, which carries the SQL for its rows, and hand it to Load or FindPlace; these use
 * FindMark to jump close to the wanted place and read only the rows from there. Triggers in the
 * schema text count the players of each mark, and CountryMarks changes what Tables created, so it
 * has to run after it. Marks also show which months still need medals: GiveMedal deletes those of
 * a finished month, and Advance has them rebuilt through TakeMedalsBack if the current month
 * already has medals.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Players;

/// <summary>
/// The rankings by points: among all players, in a country and among friends. The best of each month get medals.
/// </summary>
sealed class Rankings(GameServer server, Database database) : IFeature
{
    /// <summary>
    /// Marks make it fast to find a place among millions of players. There is one every few thousand players, which stores how
    /// many follow from it up to the next mark. Triggers keep the marks up to date.
    /// </summary>
    internal const string Tables =
        """
        ALTER TABLE scores ADD COLUMN country TEXT NOT NULL DEFAULT '';
        UPDATE scores SET country = (SELECT country FROM players WHERE players.account = scores.account)
            WHERE account IN (SELECT account FROM players);
        DROP INDEX scores_by_points;
        CREATE INDEX scores_in_order ON scores (zone, month, points, account);
        CREATE INDEX scores_of_countries ON scores (zone, month, country, points, account) WHERE country <> '';
        CREATE TABLE ranking_marks (
            number INTEGER PRIMARY KEY, zone TEXT NOT NULL, month INTEGER NOT NULL,
            points INTEGER NOT NULL, account INTEGER NOT NULL, players INTEGER NOT NULL);
        CREATE INDEX ranking_marks_in_order ON ranking_marks (zone, month, points, account);
        INSERT INTO ranking_marks (zone, month, points, account, players)
            SELECT zone, month, IIF(place > 0, points, 0), IIF(place > 0, account, 0), MIN(2000, total - place) FROM (
                SELECT zone, month, points, account, COUNT(*) OVER (PARTITION BY zone, month) AS total,
                    ROW_NUMBER() OVER (PARTITION BY zone, month ORDER BY points, account) - 1 AS place FROM scores)
            WHERE place % 2000 = 0;

        CREATE TRIGGER score_added AFTER INSERT ON scores BEGIN
            UPDATE scores SET country = (SELECT country FROM players WHERE account = new.account)
                WHERE account = new.account AND zone = new.zone AND month = new.month
                    AND new.account IN (SELECT account FROM players);
            INSERT INTO ranking_marks (zone, month, points, account, players) SELECT new.zone, new.month, 0, 0, 0
                WHERE NOT EXISTS (SELECT 1 FROM ranking_marks WHERE zone = new.zone AND month = new.month);
            UPDATE ranking_marks SET players = players + 1 WHERE number = (
                SELECT number FROM ranking_marks WHERE zone = new.zone AND month = new.month
                    AND (points, account) <= (new.points, new.account) ORDER BY points DESC, account DESC LIMIT 1);
        END;
        CREATE TRIGGER score_removed AFTER DELETE ON scores BEGIN
            UPDATE ranking_marks SET players = players - 1 WHERE number = (
                SELECT number FROM ranking_marks WHERE zone = old.zone AND month = old.month
                    AND (points, account) <= (old.points, old.account) ORDER BY points DESC, account DESC LIMIT 1);
        END;
        CREATE TRIGGER score_changed AFTER UPDATE OF points ON scores BEGIN
            UPDATE ranking_marks SET players = players - 1 WHERE number = (
                SELECT number FROM ranking_marks WHERE zone = old.zone AND month = old.month
                    AND (points, account) <= (old.points, old.account) ORDER BY points DESC, account DESC LIMIT 1);
            UPDATE ranking_marks SET players = players + 1 WHERE number = (
                SELECT number FROM ranking_marks WHERE zone = new.zone AND month = new.month
                    AND (points, account) <= (new.points, new.account) ORDER BY points DESC, account DESC LIMIT 1);
        END;
        CREATE TRIGGER ranking_mark_full AFTER UPDATE OF players ON ranking_marks WHEN new.players >= 4000 BEGIN
            INSERT INTO ranking_marks (zone, month, points, account, players)
                SELECT zone, month, points, account, new.players - 2000 FROM scores WHERE zone = new.zone AND month = new.month
                    AND (points, account) >= (new.points, new.account) ORDER BY points, account LIMIT 1 OFFSET 2000;
            UPDATE ranking_marks SET players = 2000 WHERE number = new.number;
        END;
        CREATE TRIGGER ranking_mark_empty AFTER UPDATE OF players ON ranking_marks WHEN new.players = 0 AND new.account > 0 BEGIN
            DELETE FROM ranking_marks WHERE number = new.number;
        END;
        CREATE TRIGGER player_moved AFTER UPDATE OF country ON players BEGIN
            UPDATE scores SET country = new.country WHERE account = new.account;
        END;

        CREATE TABLE medals (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, game TEXT NOT NULL, year INTEGER NOT NULL,
            month TEXT NOT NULL, medal TEXT NOT NULL, PRIMARY KEY (account, game, year, month)) WITHOUT ROWID;
        """;

    /// <summary>Adds marks for each country. Those of the ranking of all players have an empty country.</summary>
    internal static readonly string CountryMarks =
        $"""
        DROP TRIGGER score_added;
        DROP TRIGGER score_removed;
        DROP TRIGGER score_changed;
        DROP TRIGGER ranking_mark_full;
        DROP INDEX ranking_marks_in_order;
        ALTER TABLE ranking_marks ADD COLUMN country TEXT NOT NULL DEFAULT '';
        CREATE INDEX ranking_marks_in_order ON ranking_marks (zone, month, country, points, account);
        {SetMarks("country", "country <> '' AND month IN (SELECT month FROM ranking_marks)")};

        CREATE TRIGGER score_added AFTER INSERT ON scores BEGIN
            {Begin("''")}
            {Count("new", "''", +1)}
            UPDATE scores SET country = (SELECT country FROM players WHERE account = new.account)
                WHERE account = new.account AND zone = new.zone AND month = new.month
                    AND EXISTS (SELECT 1 FROM players WHERE account = new.account AND country <> '');
        END;
        CREATE TRIGGER score_removed AFTER DELETE ON scores BEGIN
            {Count("old", "''", -1)}
            {Count("old", "old.country", -1)}
        END;
        CREATE TRIGGER score_changed AFTER UPDATE OF points ON scores BEGIN
            {Count("old", "''", -1)}
            {Count("new", "''", +1)}
            {Count("old", "old.country", -1)}
            {Count("new", "new.country", +1)}
        END;
        CREATE TRIGGER score_moved AFTER UPDATE OF country ON scores WHEN new.country <> old.country BEGIN
            {Begin("new.country")}
            {Count("old", "old.country", -1)}
            {Count("new", "new.country", +1)}
        END;
        CREATE TRIGGER ranking_mark_full AFTER UPDATE OF players ON ranking_marks
            WHEN new.players >= 4000 AND new.country = '' BEGIN {Split("")} END;
        CREATE TRIGGER country_mark_full AFTER UPDATE OF players ON ranking_marks
            WHEN new.players >= 4000 AND new.country <> '' BEGIN {Split("AND country = new.country AND country <> ''")} END;
        """;

    /// <summary>
    /// The primary key of medals begins with the account, so it doesn't help the queries here that
    /// look for the medals of a month. This index begins with the columns that they compare.
    /// </summary>
    internal const string MedalsInOrder = "CREATE INDEX medals_of_months ON medals (year, month, game)";

    /// <summary>
    /// The running sum starts at the best mark, so "ahead" includes the players of the mark's own
    /// row. Marks that hold 1500, 2000 and 2000 players from the top down get 1500, 3500 and 5500.
    /// A null ?3 becomes the empty country, which selects the marks of all players. FindMark reads
    /// the columns in this order.
    /// </summary>
    const string Marks =
        """
        SELECT points, account, SUM(players) OVER (ORDER BY points DESC, account DESC) AS ahead
        FROM ranking_marks WHERE zone = ?1 AND month = ?2 AND country = COALESCE(?3, '')
        """;

    /// <summary>
    /// The bound to use when no mark applies: it sorts above ordinary scores and has nobody ahead,
    /// so a search from here starts at the first place. Results stay right without marks, but more
    /// rows are read.
    /// </summary>
    static readonly Mark Top = new(long.MaxValue, long.MaxValue, 0);

    /// <summary>
    /// Zero until the first Advance, so the current month is also checked once after each start and
    /// not only when the month changes.
    /// </summary>
    int lastMonth;

    public void Register(Requests requests)
    {
        requests.OnZone<HighscoreRequest>(ExtensionRequestTypes.HIGHSCORE_REQUEST, List);
        requests.OnZone<RankingRequest>(ExtensionRequestTypes.USER_RANKING_REQUEST, TellPlaces);
        // Each call gives one medal at most. It returns 0 after a step and null when no month that
        // is over has marks left.
        server.Chores.AddDaily(_ => GiveMedal());
    }

    public void Advance()
    {
        int month = server.Scores.ThisMonth;
        if (month == lastMonth) return;
        // Medals and marks change together. If marks were deleted but not rebuilt, later counts
        // would start from nothing and places would be wrong.
        database.InTransaction(() => TakeMedalsBack(month));
        // Set only after the transaction, so that a failure leaves the old value and the next call
        // tries again.
        lastMonth = month;
    }

    void List(Session session, HighscoreRequest request)
    {
        // The client's "last month" is answered with the month that is still running. Other values
        // get the totals, which are rows of the same table under the month number Scores.Total.
        int month = request.Temporality == HighscoreRequest.TEMPORALITY_LAST_MONTH ? server.Scores.ThisMonth : Scores.Total;
        bool isAround = request.ListBy == HighscoreRequest.LIST_BY_USER_ID;
        // An unreadable id becomes 0 and a negative index becomes 0, as the index later serves as
        // an SQL offset.
        long account = Read(request.UserId), from = Math.Max(0, request.FromIndex);
        var ranking = request.Filter switch
        {
            HighscoreRequest.FILTER_ALL => Ranking.OfAll(session.Zone, month),
            HighscoreRequest.FILTER_COUNTRY => Ranking.OfCountry(session.Zone, month, request.CountryCode),
            HighscoreRequest.FILTER_FRIENDS => Ranking.OfFriends(session.Zone, month, account),
            _ => throw new SfsException($"There is no ranking \"{request.Filter}\"."),
        };
        // The requested index is ignored here. The page starts half a page above the player, but
        // not before the first place: with a page of 20, a player with 57 others ahead gets a page
        // from index 47, and one with 4 ahead gets it from 0.
        if (isAround) from = Math.Max(0, FindPlace(ranking, account) - HighscoreRequest.PageSize / 2);
        var rows = Load(ranking, from, HighscoreRequest.PageSize);
        // Players without points come last. Players without a country are in no country's ranking.
        bool isRanked = request.Filter != HighscoreRequest.FILTER_COUNTRY || LocationDto.IsCountry(request.CountryCode);
        // A player without a score row has everyone ahead, so the loaded page holds the end of the
        // ranking and the player is added below it with 0 points.
        if (isAround && isRanked && rows.TrueForAll(row => row.Account != account)) rows.Add((account, 0));
        // Looked up once for each row and in the order of the rows, because the client has to
        // match the three lists of the response by position.
        var players = rows.ConvertAll(
            row => (Session: server.FindSession(row.Account), IsHouse: server.House.Contains(row.Account)));
        // The lists of a country and of friends send one point more than is stored: 250 goes out
        // as 251 there, but as 250 in the list of all players.
        int surplus = request.Filter == HighscoreRequest.FILTER_ALL ? 0 : 1;
        session.Respond(ExtensionRequestTypes.HIGHSCORE_RESPONSE, new HighscoreResponse
        {
            Temporality = request.Temporality,
            Filter = request.Filter,
            ListBy = request.ListBy,
            FromIndex = isAround ? from : request.FromIndex,
            UserId = request.UserId,
            Highscores = rows.ConvertAll(row => $"{row.Account}{HighscoreResponse.LIST_SEPARATOR}{row.Points + surplus}"),
            PlayerStatus = players.ConvertAll(player =>
                player.Session?.Status ?? (player.IsHouse ? PlayerStatusDto.IDLE : PlayerStatusDto.OFFLINE)),
            PlayerOnlineStatus = players.ConvertAll(player => player.IsHouse || player.Session?.Zone == session.Zone),
        });
    }

    /// <summary>
    /// Returns a player's places, which begin at 1; -1 means none. Each is found in a step of its own, as it may need the disk.
    /// </summary>
    void TellPlaces(Session session, RankingRequest request)
    {
        // Only the month and the country start with this value, as their steps may leave them
        // unset. The other two places are always filled in.
        const int none = -1;
        long account = Read(request.UserId);
        string zone = session.Zone;
        var answer = new RankingResponse { UserId = request.UserId, MonthRanking = none, CountryRanking = none };
        // The steps share one answer and the last of them sends it, so a new step must be added
        // before that one. A player without a total gets the place after the last: 501 if 500
        // players have points.
        session.Then(() => answer.TotalRanking = Find(Ranking.OfAll(zone, Scores.Total)));
        session.Then(() =>
        {
            var month = Ranking.OfAll(zone, server.Scores.ThisMonth);
            // Without this check, a player with no points this month would get the place after the
            // last instead of none.
            if (FindPoints(month, account) != null) answer.MonthRanking = Find(month);
        });
        session.Then(() => answer.FriendsRanking = Find(Ranking.OfFriends(zone, Scores.Total, account)));
        session.Then(() =>
        {
            // A code of another length leaves the country place at -1, but the response must still
            // be sent, so it stays outside the condition.
            if (request.CountryCode.Length == 2)
                answer.CountryRanking = Find(Ranking.OfCountry(zone, Scores.Total, request.CountryCode));
            session.Respond(ExtensionRequestTypes.USER_RANKING_RESPONSE, answer);
        });

        // FindPlace counts the players ahead, so nobody ahead means place 1.
        long Find(Ranking ranking) => FindPlace(ranking, account) + 1;
    }

    /// <summary>
    /// Gives the next medal of a month that is over, even if it ended while the server was off. A month keeps its marks until all
    /// its medals are given, and gets new ones if the clock was set back into it.
    /// </summary>
    long? GiveMedal()
    {
        // The lower bound leaves out the totals, which never end, and the upper bound leaves out
        // the current month. Marks that still exist are the only sign that a month has medals to
        // give, so progress survives a restart.
        var ended = database.Query(
            "SELECT zone, month FROM ranking_marks WHERE month > ?1 AND month < ?2 LIMIT 1",
            row => (Zone: row.GetString(0), Month: row.GetInt32(1)), Scores.Total, server.Scores.ThisMonth);
        if (ended is not [var (zone, month)]) return null;
        // A month is stored as year times 100 plus month: 202403 gives the year 2024 and index 2,
        // the third name.
        string name = RankingMedal.Months[month % 100 - 1];
        var owners = database.Query(
            "SELECT account FROM medals WHERE game = ?1 AND year = ?2 AND month = ?3", row => row.GetInt64(0),
            zone, month / 100, name);
        // Except keeps the order of the ranking, so the first one left is the best player without
        // a medal. Owners are skipped, so work that was interrupted goes on where it stopped.
        long[] others = [.. Load(Ranking.OfAll(zone, month), 0, RankingMedal.PerMonth).Select(row => row.Account).Except(owners)];
        if (others.Length == 0 || owners.Count >= RankingMedal.PerMonth)
        {
            // Either nobody in the top places is without a medal or all medals are given. Deleting
            // the marks keeps the query above from finding this month again; the scores stay.
            database.Execute("DELETE FROM ranking_marks WHERE zone = ?1 AND month = ?2", zone, month);
            return 0;
        }
        // The number of medals already given decides the next one: with two owners, the next
        // player gets "third", and from the fourth on it is "top100".
        string medal = owners.Count switch { 0 => "first", 1 => "second", 2 => "third", _ => "top100" };
        database.Execute("INSERT INTO medals (account, game, year, month, medal) VALUES (?1, ?2, ?3, ?4, ?5)",
            others[0], zone, month / 100, name, medal);
        server.Players.Tell(others[0]);
        return 0;
    }

    /// <summary>Removes the medals of a month that isn't over, as the server's clock was ahead for a while.</summary>
    void TakeMedalsBack(int month)
    {
        // They will be given again by the points. Older versions deleted the points of past months; without these, the medals
        // stay.
        int taken = database.Execute(
            """
            DELETE FROM medals WHERE year = ?1 AND month = ?2 AND NOT EXISTS (
                SELECT 1 FROM medals AS won WHERE won.year = ?1 AND won.month = ?2 AND NOT EXISTS (
                    SELECT 1 FROM scores WHERE account = won.account AND zone = won.game AND scores.month = ?3))
            """, month / 100, RankingMedal.Months[month % 100 - 1], month);
        // The query takes either all medals of the month or none: a single owner without a score
        // row for that month, in any zone, keeps them all. Usually there are none, and the marks
        // that the triggers maintain stay untouched.
        if (taken == 0) return;
        // Leftover marks must go first, or the new ones would be added to them and players would
        // be counted twice. The new counts come from the scores, once for all players and once for
        // each country.
        database.Execute("DELETE FROM ranking_marks WHERE month = ?1", month);
        database.Execute(SetMarks("''", "month = ?1"), month);
        database.Execute(SetMarks("country", "country <> '' AND month = ?1"), month);
    }

    /// <summary>
    /// Returns up to count rows from a place that begins at 0, best first. A place past the end
    /// gives an empty list.
    /// </summary>
    List<(long Account, long Points)> Load(Ranking ranking, long from, int count)
    {
        // Takes the lowest mark that doesn't lie beyond the wanted place. With marks at 1500, 3500
        // and 5500, place 3600 starts from 3500; place 900 has no such mark and starts from Top.
        var mark = !ranking.HasMarks ? Top : FindMark(
            $"SELECT * FROM ({Marks}) WHERE ahead <= ?4 ORDER BY ahead DESC LIMIT 1",
            ranking.Zone, ranking.Month, ranking.Whose, from);
        // The comparison is strict because the mark's own player is already part of Ahead. Only
        // the rest is skipped as an offset: 3600 - 3500 = 100 rows instead of 3600.
        return database.Query(
            $"""
            SELECT account, points FROM {ranking.Rows} AND (points, account) < (?4, ?5)
            ORDER BY points DESC, account DESC LIMIT ?6 OFFSET ?7
            """, row => (row.GetInt64(0), row.GetInt64(1)),
            ranking.Zone, ranking.Month, ranking.Whose, mark.Points, mark.Account, count, from - mark.Ahead);
    }

    /// <summary>Returns how many players are ahead of a player. Players without points come last.</summary>
    long FindPlace(Ranking ranking, long account)
    {
        long? points = FindPoints(ranking, account);
        // With points 0 and account 0 the comparison below counts everyone with a score row, even
        // those who have 0 points themselves.
        if (points == null) account = 0;
        // Takes the nearest mark above the player. A player who is a mark gets the next one up, as
        // otherwise the player would be counted as ahead of themselves.
        var mark = !ranking.HasMarks ? Top : FindMark(
            $"SELECT * FROM ({Marks}) WHERE (points, account) > (?4, ?5) ORDER BY points, account LIMIT 1",
            ranking.Zone, ranking.Month, ranking.Whose, points ?? 0, account);
        // Ahead covers the mark and those above it, so only the rows strictly between the player
        // and the mark are counted. With 1500 at the mark and 120 rows between, 1620 players are
        // ahead.
        return mark.Ahead + database.Query(
            $"SELECT COUNT(*) FROM {ranking.Rows} AND (points, account) > (?4, ?5) AND (points, account) < (?6, ?7)",
            row => row.GetInt64(0),
            ranking.Zone, ranking.Month, ranking.Whose, points ?? 0, account, mark.Points, mark.Account).Single();
    }

    /// <summary>
    /// The cast makes a missing row null instead of 0, which callers need to tell "no points" from
    /// a stored 0. In a ranking of friends, an account without a score counts as 0 and not as null.
    /// </summary>
    long? FindPoints(Ranking ranking, long account) => database.Query(
        $"SELECT points FROM {ranking.Rows} AND account = ?4", row => (long?)row.GetInt64(0),
        ranking.Zone, ranking.Month, ranking.Whose, account).SingleOrDefault();

    /// <summary>
    /// The SQL must return one row at most, with points, account and ahead in this order. No row
    /// means that no mark fits, so the search starts from the top.
    /// </summary>
    Mark FindMark(string sql, params ReadOnlySpan<object?> values) => database.Query(
        sql, row => new Mark(row.GetInt64(0), row.GetInt64(1), row.GetInt64(2)), values).SingleOrDefault(Top);

    /// <summary>Returns SQL that creates marks for some scores, for each country or for all players together.</summary>
    static string SetMarks(string country, string which) =>
        $"""
        INSERT INTO ranking_marks (zone, month, country, points, account, players)
            SELECT zone, month, whose, IIF(place > 0, points, 0), IIF(place > 0, account, 0), MIN(2000, total - place) FROM (
                SELECT zone, month, {country} AS whose, points, account,
                    COUNT(*) OVER (PARTITION BY zone, month, {country}) AS total,
                    ROW_NUMBER() OVER (PARTITION BY zone, month, {country} ORDER BY points, account) - 1 AS place
                FROM scores WHERE {which})
            WHERE place % 2000 = 0
        """;

    /// <summary>Returns SQL that creates the first mark of a ranking.</summary>
    static string Begin(string country) =>
        $"""
        INSERT INTO ranking_marks (zone, month, country, points, account, players)
            SELECT new.zone, new.month, {country}, 0, 0, 0 WHERE NOT EXISTS (
                SELECT 1 FROM ranking_marks WHERE zone = new.zone AND month = new.month AND country = {country});
        """;

    /// <summary>
    /// Returns SQL that changes the count of the mark to which a score belongs. Players without a country are in no country's
    /// ranking.
    /// </summary>
    static string Count(string score, string country, int change) =>
        $"""
        UPDATE ranking_marks SET players = players + {change} WHERE number = (
            SELECT number FROM ranking_marks WHERE zone = {score}.zone AND month = {score}.month AND country = {country}
                AND (points, account) <= ({score}.points, {score}.account) ORDER BY points DESC, account DESC LIMIT 1)
        """ + (country == "''" ? ";" : $" AND {country} <> '';");

    /// <summary>
    /// Returns SQL that halves a mark which has grown to 4000 players. The first 2000 rows from the
    /// mark upwards stay with it, and the row after them becomes a new mark with the rest, so
    /// places are found by counting short stretches. The parameter limits the rows to the mark's
    /// country; without it, rows of other countries would be counted for the new position.
    /// </summary>
    static string Split(string whose) =>
        $"""
        INSERT INTO ranking_marks (zone, month, country, points, account, players)
            SELECT zone, month, new.country, points, account, new.players - 2000 FROM scores
                WHERE zone = new.zone AND month = new.month {whose}
                    AND (points, account) >= (new.points, new.account) ORDER BY points, account LIMIT 1 OFFSET 2000;
        UPDATE ranking_marks SET players = 2000 WHERE number = new.number;
        """;

    /// <summary>
    /// Text that is no number gives 0 instead of an error, so the request is still answered.
    /// </summary>
    static long Read(string id) => long.TryParse(id, out long account) ? account : 0;

    /// <param name="Ahead">The number of players from this mark up to the first place.</param>
    sealed record Mark(long Points, long Account, long Ahead);

    /// <param name="Rows">SQL for the accounts with their points; ?1 to ?3 are the zone, the month and the value of
    /// Whose.</param>
    sealed record Ranking(string Rows, string Zone, int Month, object? Whose = null, bool HasMarks = true)
    {
        /// <summary>
        /// Rows has to end inside a condition, as callers append "AND ...". The test of ?3 is true
        /// here because Whose is null; it lets callers pass the same three values for each kind of
        /// ranking.
        /// </summary>
        public static Ranking OfAll(string zone, int month) =>
            new("scores WHERE zone = ?1 AND month = ?2 AND ?3 IS NULL", zone, month);

        /// <summary>
        /// Marks with an empty country belong to the ranking of all players. An empty code must
        /// therefore not use marks, or FindPlace would add counts of all players to a ranking
        /// without rows. The second condition on the country also matches that of the partial
        /// index.
        /// </summary>
        public static Ranking OfCountry(string zone, int month, string country) =>
            new("scores WHERE zone = ?1 AND month = ?2 AND country = ?3 AND country <> ''", zone, month, country,
                HasMarks: country.Length > 0);

        /// <summary>
        /// The player is included along with the friends, and the outer join keeps those without a
        /// score, with 0 points. No marks exist for such a group, so places are counted from the
        /// top. WHERE TRUE gives callers a condition to extend.
        /// </summary>
        public static Ranking OfFriends(string zone, int month, long account) => new(
            """
            (SELECT id AS account, COALESCE(points, 0) AS points
                FROM accounts LEFT JOIN scores ON account = id AND zone = ?1 AND month = ?2
                WHERE id IN (SELECT ?3 UNION SELECT other FROM relationships WHERE account = ?3 AND is_friend = 1)) WHERE TRUE
            """, zone, month, account, HasMarks: false);
    }
}
