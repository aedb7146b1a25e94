using System.Collections.Concurrent;

namespace Zorvanta.Server;

/// <summary>
/// What takes too long for a turn, such as hashing a password. It happens beside the turns, a little at a time, and whoever
/// has cost the server least comes first.
/// </summary>
sealed class SlowWork(TimeProvider time, Action<Session, Exception> fail)
{
    /// <summary>The other processors are for the others.</summary>
    const int MostAtOnce = 2;

    readonly List<Job> waiting = [];
    readonly ConcurrentQueue<Action> done = [];
    int running;

    public bool IsRunning => running > 0;

    /// <summary>The session's next requests wait until the work is finished, on the server's own thread.</summary>
    public void Add<T>(Session session, TimeSpan pause, Func<T> work, Action<T> finish)
    {
        session.IsBusy = true;
        waiting.Add(new(session, time.GetUtcNow() + pause, () =>
        {
            var result = work();
            return () => finish(result);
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

    Job? NextDue()
    {
        var now = time.GetUtcNow();
        return waiting.Where(job => job.Due <= now).MinBy(job => job.Session.Cost);
    }

    void Start(Job job)
    {
        running++;
        long started = time.GetTimestamp();
        // On a thread of its own: the common ones carry the connections.
        Task.Factory.StartNew(job.Work, TaskCreationOptions.LongRunning).ContinueWith(worked => done.Enqueue(() =>
        {
            running--;
            job.Session.IsBusy = false;
            job.Session.LastHeard = time.GetTimestamp();
            job.Session.Charge(time.GetElapsedTime(started));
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
    sealed record Job(Session Session, DateTimeOffset Due, Func<Action> Work);
}
