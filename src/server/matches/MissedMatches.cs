using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Matches;

/// <summary>
/// Results that a player hasn't seen, as the match ended while they were away. They get them at the next log-in.
/// </summary>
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

    /// <summary>Stores how the match ended for a player, unless their client has shown it.</summary>
    public void Add(RunningMatch match, MatchSeat seat, int coins = 0)
    {
        if (seat.IsHouse || seat.HasReported) return;
        string opponent = match.Seats.First(other => other != seat).Name;
        Add(seat.Account, match.Id, new() { opponent = opponent, coins = coins, isDraw = match.Ending.Result?.IsDraw == true });
    }

    /// <summary>Removes the result, as the player's client has shown it.</summary>
    public void Forget(string match, MatchSeat seat) => database.Execute(
        "DELETE FROM missed_matches WHERE account = ?1 AND match = ?2", seat.Account, long.Parse(match));

    /// <summary>Returns the results that the player hasn't seen, and removes them.</summary>
    public List<MissedMatch> Take(long account) => database.Query(
        "DELETE FROM missed_matches WHERE account = ?1 RETURNING news", row => Json.Deserialize<MissedMatch>(row.GetString(0)),
        account);
}
