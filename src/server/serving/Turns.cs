using System.Collections.Concurrent;
using Zorvanta.Protocol;
using Zorvanta.Server.Connections;

namespace Zorvanta.Server.Serving;

/// <summary>
/// Decides whose message is answered next. Origins share the server's time equally, and so do the sessions of one origin.
/// </summary>
/// <param name="answer">Called for each message.</param>
/// <param name="fail">Called for a session whose message can't be answered.</param>
sealed class Turns(TimeProvider time, Action<Session, Message> answer, Action<Session, Exception> fail)
{
    /// <summary>How long messages are answered at a time. The server's other work doesn't wait longer than this.</summary>
    static readonly TimeSpan Longest = TimeSpan.FromMilliseconds(4);

    /// <summary>
    /// An answer continues at once unless its last step took longer than this. So with a fast disk the player gets it without
    /// waiting for others.
    /// </summary>
    static readonly TimeSpan Quick = TimeSpan.FromMilliseconds(1);

    /// <summary>
    /// How much time the last messages of a disconnected client may take. It needs no answers, but the messages may matter to
    /// others.
    /// </summary>
    static readonly TimeSpan LongestFarewell = TimeSpan.FromMilliseconds(5);

    /// <summary>
    /// The most unread bytes of a session, which is closed beyond that. Clients wait for answers, so they never send so much.
    /// </summary>
    const int MostUnread = Session.LongestRequest * 3 / 2;

    /// <summary>The most bytes that a client can leave unread. It gets no further answers until it has read some.</summary>
    const int MostUntaken = 32_768;

    readonly WorkClock clock = new(time);
    readonly ConcurrentQueue<Session> heard = [];
    readonly FairQueue<Origin> origins = new(origin => origin.Share);

    /// <summary>Sessions that can't be answered yet.</summary>
    readonly List<Session> later = [];

    /// <summary>Whether a session waits for an answer that could be given at once.</summary>
    public bool IsBehind => origins.Count > 0 || later.Exists(IsReady);

    /// <summary>Reports that a session has received something or was closed. May be called on any thread.</summary>
    public void Hear(Session session) => heard.Enqueue(session);

    public void Serve()
    {
        later.ForEach(Add);
        later.Clear();
        while (heard.TryDequeue(out var session))
        {
            // A client that disconnects before the log-in needs no answer.
            if (session.User == null && session.IsAbandoned || session.Unread > MostUnread) session.Dispose();
            if (!session.IsOpen) Forget(session);
            else if (!session.IsWaiting) Add(session);
        }
        long started = time.GetTimestamp();
        var before = clock.Now;
        while (origins.Count > 0 && time.GetElapsedTime(started) < Longest)
        {
            var origin = origins.TakeNext();
            var session = origin.Waiting.TakeNext();
            long began = time.GetTimestamp();
            Serve(session);
            var now = clock.Now;
            origin.Waiting.Charge(session, now - before);
            origins.Charge(origin, now - before);
            if (session.IsAbandoned && (session.Farewell += now - before) > LongestFarewell) session.Dispose();
            before = now;
            if (origin.Waiting.Count > 0) origins.Add(origin);
            session.IsWaiting = session.HasNews;
            if (!session.IsWaiting) continue;
            if (IsReady(session) && !(session.HasRest && time.GetElapsedTime(began) > Quick)) Add(session);
            else later.Add(session);
        }
    }

    /// <summary>A disconnected client reads nothing more, so its unread bytes don't count.</summary>
    static bool IsReady(Session session) =>
        !session.IsBusy && (session.Untaken <= MostUntaken || session.IsAbandoned);

    void Add(Session session)
    {
        session.IsWaiting = true;
        if (session.Origin.Waiting.Count == 0) origins.Add(session.Origin);
        session.Origin.Waiting.Add(session);
    }

    /// <summary>
    /// Removes a closed session from the queue. Otherwise new ones would always come first, and it would stay there forever.
    /// </summary>
    void Forget(Session session)
    {
        if (!session.IsWaiting) return;
        session.IsWaiting = false;
        session.Origin.Waiting.Remove(session);
        if (session.Origin.Waiting.Count == 0) origins.Remove(session.Origin);
    }

    void Serve(Session session)
    {
        try
        {
            if (!IsReady(session)) return;
            if (!session.TryGoOn())
            {
                if (!session.TryReceive(out var message)) return;
                answer(session, message);
            }
            if (session.User != null) session.LastHeard = time.GetTimestamp();
        }
        catch (Exception error)
        {
            fail(session, error);
        }
    }
}
