using System.Collections.Concurrent;
using Zorvanta.Protocol;
using Zorvanta.Server.Connections;

namespace Zorvanta.Server.Serving;

/// <summary>
/// Decides whose message is answered next: the places that players come from share the server's time, and all who come from
/// one place share its part.
/// </summary>
/// <param name="answer">Called for each message.</param>
/// <param name="fail">Called for one whose message can't be answered.</param>
sealed class Turns(TimeProvider time, Action<Session, Message> answer, Action<Session, Exception> fail)
{
    /// <summary>What else the server does waits no longer than this.</summary>
    static readonly TimeSpan Longest = TimeSpan.FromMilliseconds(4);

    /// <summary>
    /// An answer goes on in the same turn unless its last step took longer: where the disk is quick, the player waits for no
    /// other one.
    /// </summary>
    static readonly TimeSpan Quick = TimeSpan.FromMilliseconds(1);

    /// <summary>What one who has gone may still cost. He waits for no answer, but what he said last may matter to others.</summary>
    static readonly TimeSpan LongestFarewell = TimeSpan.FromMilliseconds(5);

    /// <summary>Games wait for their answers: none says so much before the server has heard it.</summary>
    const int MostUnread = Session.LongestRequest * 3 / 2;

    /// <summary>Whoever leaves more bytes of his answers lying gets no others before he has taken them.</summary>
    const int MostUntaken = 32_768;

    readonly WorkClock clock = new(time);
    readonly ConcurrentQueue<Session> heard = [];
    readonly FairQueue<Origin> origins = new(origin => origin.Share);

    /// <summary>Those who can't be answered yet.</summary>
    readonly List<Session> later = [];

    /// <summary>Whether somebody waits for an answer that could be given at once.</summary>
    public bool IsBehind => origins.Count > 0 || later.Exists(IsReady);

    /// <summary>Something has arrived from somebody, or he has gone. May be called on any thread.</summary>
    public void Hear(Session session) => heard.Enqueue(session);

    public void Serve()
    {
        later.ForEach(Add);
        later.Clear();
        while (heard.TryDequeue(out var session))
        {
            // A stranger who has left waits for no answer.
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

    /// <summary>One who has gone will take nothing more.</summary>
    static bool IsReady(Session session) =>
        !session.IsBusy && (session.Untaken <= MostUntaken || session.IsAbandoned);

    void Add(Session session)
    {
        session.IsWaiting = true;
        if (session.Origin.Waiting.Count == 0) origins.Add(session.Origin);
        session.Origin.Waiting.Add(session);
    }

    /// <summary>Those who come new would always be served before him, and he would stay for ever.</summary>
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
