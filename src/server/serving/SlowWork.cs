using System.Collections.Concurrent;

namespace Zorvanta.Server.Serving;

/// <summary>
/// Work that takes too long for the server's own thread, such as hashing a password. It runs on other threads, a little at a
/// time. Origins that have ordered little come first and, within an origin, sessions that have ordered least often.
/// </summary>
sealed class SlowWork(TimeProvider time, Action<Session, Exception> fail)
{
    /// <summary>Leaves the other processors to matches and connections.</summary>
    const int MostAtOnce = 2;

    readonly WorkClock clock = new(time);
    readonly List<Job> waiting = [];
    readonly ConcurrentQueue<Action> done = [];
    int running, awaited;

    /// <summary>
    /// The time that the last job took. It is charged when work is ordered, so that those who order much at once come after the
    /// others.
    /// </summary>
    TimeSpan usualEffort = TimeSpan.FromMilliseconds(100);

    public bool IsRunning => running + awaited > 0;

    /// <summary>
    /// Does the work on another thread, and then calls <paramref name="finish"/> on the server's own. The session's next requests
    /// wait until then.
    /// </summary>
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

    /// <summary>
    /// Waits for a task that runs elsewhere, such as a request to a web service. The session's other requests go on.
    /// </summary>
    /// <param name="finish">Gets the completed task, if the session is still open then.</param>
    public void Await<T>(Session session, Task<T> work, Action<Task<T>> finish)
    {
        awaited++;
        work.ContinueWith(worked => done.Enqueue(() =>
        {
            awaited--;
            if (session.IsOpen) Finish(session, () => finish(worked));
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
        // Use a thread of its own: the thread pool is needed for the connections.
        Task.Factory.StartNew(job.Work, TaskCreationOptions.LongRunning).ContinueWith(worked => done.Enqueue(() =>
        {
            running--;
            job.Session.IsBusy = false;
            job.Session.LastHeard = time.GetTimestamp();
            if (job.Session.IsOpen) Finish(job.Session, () => worked.GetAwaiter().GetResult()());
        }));
    }

    void Finish(Session session, Action end)
    {
        try
        {
            end();
        }
        catch (Exception error)
        {
            fail(session, error);
        }
    }

    /// <param name="Work">Runs on another thread. The action that it returns runs on the server's own.</param>
    sealed record Job(Session Session, long Ordered, TimeSpan Pause, Func<Action> Work);
}
