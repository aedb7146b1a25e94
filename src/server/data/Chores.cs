namespace Zorvanta.Server.Data;

/// <summary>
/// Work that takes too long for the start or for a single call: each call does a little of it. Chores that a schema step has left
/// run once, and continue after a restart. The others run every day.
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

    /// <param name="name">The name that the schema step has written into the table.</param>
    /// <param name="next">Does one small part from a place on, which is 0 at first, and returns the next place, or null at the
    /// end.</param>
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
        // A chore that fails runs again on the next day or after the next start, and doesn't stop the others.
        if (database.InTransaction(() => GoOn(first))) due.Enqueue(first);
    }

    /// <summary>Returns whether there is more to do.</summary>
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
