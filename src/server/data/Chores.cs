namespace Zorvanta.Server.Data;

/// <summary>
/// Work that touches too much for the start or for a single turn: each turn does a little of it. What a step of the schema has
/// left is done once, and goes on after a restart; the rest begins anew each day.
/// </summary>
public sealed class Chores(Database database, TimeProvider time)
{
    internal const string Tables =
        "CREATE TABLE chores (name TEXT PRIMARY KEY, place INTEGER NOT NULL DEFAULT 0) WITHOUT ROWID";

    static readonly TimeSpan ShareOfTurn = TimeSpan.FromMilliseconds(1);

    readonly Queue<Chore> due = [];
    readonly List<Chore> daily = [];
    int today;

    internal bool AreDone => due.Count == 0;

    /// <param name="name">As the step has written it into the table.</param>
    /// <param name="next">
    /// Does the least that can be done from a place on, which is 0 at first, and returns where to go on; null at the end.
    /// </param>
    internal void AddLeft(string name, Func<long, long?> next)
    {
        foreach (long place in database.Query("SELECT place FROM chores WHERE name = ?1", row => row.GetInt64(0), name))
            due.Enqueue(new(name, next) { Place = place });
    }

    internal void AddDaily(Func<long, long?> next) => daily.Add(new(null, next));

    internal void Advance()
    {
        if (today != time.Today)
        {
            today = time.Today;
            foreach (var chore in daily.Except(due)) due.Enqueue(chore);
        }
        if (database.IsMerging || !due.TryDequeue(out var first)) return;
        // One that fails waits for the next day or the next start, and stops no other.
        if (database.InTransaction(() => GoOn(first))) due.Enqueue(first);
    }

    /// <summary>Whether there is more to do.</summary>
    bool GoOn(Chore chore)
    {
        long started = time.GetTimestamp();
        long? place = chore.Place;
        do place = chore.Next(place.Value);
        while (place != null && time.GetElapsedTime(started) < ShareOfTurn);
        chore.Place = place ?? 0;
        if (chore.Name == null) return place != null;
        if (place == null) database.Execute("DELETE FROM chores WHERE name = ?1", chore.Name);
        else database.Execute("UPDATE chores SET place = ?2 WHERE name = ?1", chore.Name, place);
        return place != null;
    }

    sealed record Chore(string? Name, Func<long, long?> Next)
    {
        public long Place { get; set; }
    }
}
