using Zorvanta.Contract.Match;

namespace Zorvanta.Server.Matches;

/// <summary>The players who look for a match, in the order in which they came.</summary>
sealed class WaitingRoom(TimeProvider time, Random random)
{
    /// <summary>
    /// How many seconds a player waits for another one before playing against a house player. The time varies, so that house
    /// players seem human.
    /// </summary>
    const double ShortestWait = 5, LongestWait = 9;

    readonly List<Search> searches = [];

    /// <param name="pause">How long the player has to wait before they can get an opponent.</param>
    public void Enter(Session session, Venue venue, IReadOnlyList<string> modes, TimeSpan pause = default)
    {
        Leave(session);
        double wait = ShortestWait + (LongestWait - ShortestWait) * random.NextDouble();
        long begin = time.GetTimestamp() + (long)(pause.TotalSeconds * time.TimestampFrequency);
        searches.Add(new(session, venue, modes, begin, TimeSpan.FromSeconds(wait)));
    }

    public void Leave(Session session) => searches.RemoveAll(search => search.Session == session);

    public bool Contains(Session session) => searches.Exists(search => search.Session == session);

    public int Count(string zone, Venue venue) =>
        searches.Count(search => search.Session.Zone == zone && search.Venue == venue);

    /// <summary>
    /// Removes and returns two players who match each other, or one who has waited long enough. Returns null if there are none.
    /// </summary>
    public Party? TakeNext()
    {
        foreach (var (index, first) in searches.Index())
        {
            var waited = time.GetElapsedTime(first.Begin);
            if (waited < TimeSpan.Zero) continue;
            var second = searches.Skip(index + 1).FirstOrDefault(first.Fits);
            if (second == null && waited < first.Patience) continue;
            string[] modes = [.. first.Modes.Where(mode => second?.Modes.Contains(mode) != false)];
            searches.RemoveAll(search => search == first || search == second);
            return new(first.Session.Zone, first.Venue, modes,
                second == null ? [first.Session] : [first.Session, second.Session]);
        }
        return null;
    }

    /// <param name="Modes">The modes that all these players accept.</param>
    public sealed record Party(string Zone, Venue Venue, IReadOnlyList<string> Modes, IReadOnlyList<Session> Players);

    sealed record Search(Session Session, Venue Venue, IReadOnlyList<string> Modes, long Begin, TimeSpan Patience)
    {
        public bool Fits(Search other) =>
            Session.Zone == other.Session.Zone && Venue == other.Venue && Modes.Intersect(other.Modes).Any();
    }
}
