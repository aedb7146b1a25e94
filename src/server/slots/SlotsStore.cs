/*
 * Keeps one JSON state for each player and machine, and one stake total for each jackpot. Nothing
 * is cached: each load builds a new object from the database, and changes to it last only when it
 * is passed to Save. No method here opens a transaction, so callers must put load, change and save
 * into one.
 */
using Zorvanta.Protocol;
using Zorvanta.Server.Data;

namespace Zorvanta.Server.Slots;

/// <summary>Stores what players have collected at each machine, and the jackpots.</summary>
sealed class SlotsStore(Database database)
{
    /// <summary>
    /// The primary keys make INSERT OR REPLACE overwrite the old row instead of adding a second
    /// one.
    /// </summary>
    internal const string Tables =
        """
        CREATE TABLE slots_players (
            account INTEGER NOT NULL REFERENCES accounts ON DELETE CASCADE, machine TEXT NOT NULL, state TEXT NOT NULL,
            PRIMARY KEY (account, machine)) WITHOUT ROWID;
        CREATE TABLE slots_jackpots (machine TEXT PRIMARY KEY, staked INTEGER NOT NULL) WITHOUT ROWID
        """;

    static readonly Serializer Json = new();

    /// <summary>Returns a new state for a player who has none yet.</summary>
    public T Load<T>(long account, string machine) where T : new() => database.Query(
        "SELECT state FROM slots_players WHERE account = ?1 AND machine = ?2", row => Json.Deserialize<T>(row.GetString(0)),
        account, machine).SingleOrDefault() ?? new();

    public void Save(long account, string machine, object state) => database.Execute(
        "INSERT OR REPLACE INTO slots_players (account, machine, state) VALUES (?1, ?2, ?3)",
        account, machine, Json.Serialize(state));

    /// <summary>
    /// Only the stake total is stored. Without a row it is 0, which gives a jackpot of just its
    /// starting coins.
    /// </summary>
    public Jackpot LoadJackpot(string machine) => new(machine, database.Query(
        "SELECT staked FROM slots_jackpots WHERE machine = ?1", row => row.GetInt64(0), machine).SingleOrDefault());

    public void Save(string machine, Jackpot jackpot) => database.Execute(
        "INSERT OR REPLACE INTO slots_jackpots (machine, staked) VALUES (?1, ?2)", machine, jackpot.Staked);
}
