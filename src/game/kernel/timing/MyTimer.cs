namespace Zorvanta.Game.Kernel;

/// <summary>
/// Timeouts and intervals in game time. Whatever falls due runs once a frame, in the order of its time; a timer that is
/// armed in a frame runs in the next one at the earliest. A scene change cancels all but the persistent timers.
/// </summary>
public sealed class MyTimer(Log log)
{
    /// <summary>
    /// Milliseconds. Many frames add up to a little less than their sum; it may not cost a timer a whole frame.
    /// </summary>
    const double Rounding = 1e-6;

    readonly Dictionary<int, Timer> armed = [];
    readonly PriorityQueue<Timer, (double, int)> waiting = new();
    readonly List<Timer> due = [];
    double now;
    int lastId;

    /// <summary>How many timers still have a run before them.</summary>
    public int Count => armed.Count;

    /// <summary>Runs the callback once after so many milliseconds and returns the timer's id, which is never 0.</summary>
    public int SetTimeout(Action callback, int millis, bool persistent = false) =>
        Arm(callback, millis, persistent, repeats: false);

    /// <summary>Runs the callback every so many milliseconds until the timer is cleared.</summary>
    public int SetInterval(Action callback, int millis, bool persistent = false) =>
        Arm(callback, millis, persistent, repeats: true);

    /// <summary>Runs the callback in the next frame.</summary>
    public int Defer(Action callback) => SetTimeout(callback, 0);

    /// <summary>Cancels a timeout or an interval; an id that is not running is ignored.</summary>
    public void ClearTimeout(int id)
    {
        if (!armed.Remove(id, out var timer)) return;
        timer.Callback = null;
        waiting.Remove(timer, out _, out _);
    }

    /// <inheritdoc cref="ClearTimeout"/>
    public void ClearInterval(int id) => ClearTimeout(id);

    /// <summary>Cancels the timers of the scene that ends.</summary>
    public void ClearScene()
    {
        foreach (var timer in armed.Values)
            if (!timer.Persistent) ClearTimeout(timer.Id);
    }

    /// <summary>One frame passes.</summary>
    public void Advance(double seconds)
    {
        now += seconds * 1000;
        while (waiting.TryPeek(out var next, out _) && next.Due <= now + Rounding) due.Add(waiting.Dequeue());
        foreach (var timer in due) Run(timer);
        due.Clear();
    }

    int Arm(Action callback, int millis, bool persistent, bool repeats)
    {
        var timer = new Timer(++lastId, millis, persistent, repeats) { Callback = callback };
        armed[timer.Id] = timer;
        Wait(timer);
        return timer.Id;
    }

    void Wait(Timer timer)
    {
        timer.Due = now + timer.Millis;
        waiting.Enqueue(timer, (timer.Due, timer.Id));
    }

    void Run(Timer timer)
    {
        var callback = timer.Callback;
        if (callback == null) return;
        if (!timer.Repeats)
        {
            armed.Remove(timer.Id);
            timer.Callback = null;
        }
        // One broken callback may stop neither the frame nor its own next run: the connection's checks are intervals.
        log.Guard(callback);
        if (timer.Callback != null) Wait(timer);
    }

    sealed class Timer(int id, int millis, bool persistent, bool repeats)
    {
        public int Id => id;
        public int Millis => millis;
        public bool Persistent => persistent;
        public bool Repeats => repeats;
        public double Due;

        /// <summary>Null once the timer is cancelled or spent.</summary>
        public Action? Callback;
    }
}
