using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Matches;

/// <summary>Matches that ended before the player's own game could show it: he hears of them when he is back.</summary>
sealed class MissedMatches(Database database)
{
    internal const string Tables =
        """
        CREATE TABLE missed_matches (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE,
            match INTEGER NOT NULL REFERENCES matches ON DELETE CASCADE, news TEXT NOT NULL,
            PRIMARY KEY (account, match)) WITHOUT ROWID
        """;

    static readonly Serializer Json = new();

    public void Add(long account, string match, MissedMatch news) => database.Execute(
        "INSERT OR REPLACE INTO missed_matches (account, match, news) VALUES (?1, ?2, ?3)",
        account, long.Parse(match), Json.Serialize(news));

    /// <summary>How the match ended for him, unless his game has shown it.</summary>
    public void Add(RunningMatch match, MatchSeat seat, int coins = 0)
    {
        if (seat.IsHouse || seat.HasReported) return;
        string opponent = match.Seats.First(other => other != seat).Name;
        Add(seat.Account, match.Id, new() { opponent = opponent, coins = coins, isDraw = match.Ending.Result?.IsDraw == true });
    }

    /// <summary>His own game has shown him the end.</summary>
    public void Forget(string match, MatchSeat seat) => database.Execute(
        "DELETE FROM missed_matches WHERE account = ?1 AND match = ?2", seat.Account, long.Parse(match));

    /// <summary>Takes what the player hasn't heard yet.</summary>
    public List<MissedMatch> Take(long account) => database.Query(
        "DELETE FROM missed_matches WHERE account = ?1 RETURNING news", row => Json.Deserialize<MissedMatch>(row.GetString(0)),
        account);
}
