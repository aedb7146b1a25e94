using System.Collections.Concurrent;

namespace Zorvanta.Server.Serving;

/// <summary>
/// What takes too long for a turn, such as hashing a password. It happens beside the turns, a little at a time, and first for
/// those from whose place little was ordered; of those who come from one place, first for whoever orders for the first time.
/// </summary>
sealed class SlowWork(TimeProvider time, Action<Session, Exception> fail)
{
    /// <summary>The other processors are for the others.</summary>
    const int MostAtOnce = 2;

    readonly WorkClock clock = new(time);
    readonly List<Job> waiting = [];
    readonly ConcurrentQueue<Action> done = [];
    int running, awaited;

    /// <summary>Paid when the work is ordered: whoever orders much at once comes after the others.</summary>
    TimeSpan usualEffort = TimeSpan.FromMilliseconds(100);

    public bool IsRunning => running + awaited > 0;

    /// <summary>The session's next requests wait until the work is finished, on the server's own thread.</summary>
    public void Add<T>(Session session, TimeSpan pause, Func<T> work, Action<T> finish)
    {
        session.IsBusy = true;
        session.SlowOrders++;
        session.Origin.SlowWork.Add(usualEffort.TotalSeconds);
        waiting.Add(new(session, time.GetTimestamp(), pause, () =>
        {
            var before = clock.Now;
            var result = work();
            var spent = clock.Now - before;
            return () =>
            {
                usualEffort = spent;
                finish(result);
            };
        }));
    }

    /// <summary>For what somebody else works out, such as a service on the web. The session's other requests go on.</summary>
    /// <param name="finish">Gets the ended task, if the session is still open then.</param>
    public void Await<T>(Session session, Task<T> work, Action<Task<T>> finish)
    {
        awaited++;
        work.ContinueWith(worked => done.Enqueue(() =>
        {
            awaited--;
            if (session.IsOpen) Finish(session, Task.FromResult(() => finish(worked)));
        }));
    }

    public void Advance()
    {
        while (done.TryDequeue(out var end)) end();
        waiting.RemoveAll(job => !job.Session.IsOpen);
        while (running < MostAtOnce && NextDue() is { } job)
        {
            waiting.Remove(job);
            Start(job);
        }
    }

    Job? NextDue() => waiting.Where(job => time.GetElapsedTime(job.Ordered) >= job.Pause)
        .MinBy(job => (job.Session.Origin.SlowWork.Amount, job.Session.SlowOrders));

    void Start(Job job)
    {
        running++;
        // On a thread of its own: the common ones carry the connections.
        Task.Factory.StartNew(job.Work, TaskCreationOptions.LongRunning).ContinueWith(worked => done.Enqueue(() =>
        {
            running--;
            job.Session.IsBusy = false;
            job.Session.LastHeard = time.GetTimestamp();
            if (job.Session.IsOpen) Finish(job.Session, worked);
        }));
    }

    void Finish(Session session, Task<Action> worked)
    {
        try
        {
            worked.GetAwaiter().GetResult()();
        }
        catch (Exception error)
        {
            fail(session, error);
        }
    }

    /// <param name="Work">Done on another thread; what it returns ends it here.</param>
    sealed record Job(Session Session, long Ordered, TimeSpan Pause, Func<Action> Work);
}
