using Zorvanta.Protocol;

namespace Zorvanta.Server.Serving;

/// <summary>
/// Decides whose messages are answered next. Who has cost least comes first, so that nobody waits for one who asks for much.
/// </summary>
/// <param name="answer">Called for each message.</param>
/// <param name="fail">Called for one whose message can't be answered.</param>
sealed class Turns(TimeProvider time, Action<Session, Message> answer, Action<Session, Exception> fail)
{
    /// <summary>One busy client delays the others by little more than this.</summary>
    static readonly TimeSpan ShareOfTurn = TimeSpan.FromMilliseconds(2);

    /// <summary>After it a new turn begins: those come first again who have cost least, also if they spoke up only now.</summary>
    static readonly TimeSpan LongestServing = TimeSpan.FromMilliseconds(5);

    /// <summary>
    /// In milliseconds. Whose answers take longer as a rule shares the beginning of a turn with all others like him.
    /// </summary>
    const double Dear = 1;

    readonly WorkClock clock = new(time);

    public void Serve(IReadOnlyList<Session> sessions)
    {
        long started = time.GetTimestamp();
        var waiting = new List<Session>();
        foreach (var session in sessions)
        {
            if (!session.HasNews) continue;
            // A stranger who has left waits for no answer.
            if (session.User == null && session.IsAbandoned) session.Dispose();
            else if (!session.IsBusy) waiting.Add(session);
        }
        foreach (var session in waiting.OrderBy(session => session.Place))
        {
            var spent = time.GetElapsedTime(started);
            if (spent > LongestServing) return;
            if (spent < ShareOfTurn || session.Cost < Dear) Serve(session);
        }
    }

    void Serve(Session session)
    {
        long started = time.GetTimestamp();
        var before = clock.Now;
        try
        {
            while (!session.IsBusy && time.GetElapsedTime(started) < ShareOfTurn && session.TryReceive(out var message))
            {
                answer(session, message);
                if (session.User != null) session.LastHeard = started;
            }
        }
        catch (Exception error)
        {
            fail(session, error);
        }
        session.Charge(clock.Now - before);
    }
}
