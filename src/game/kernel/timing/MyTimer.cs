namespace Zorvanta.Game.Kernel;

/// <summary>
/// Timeouts and intervals in game time. In each frame, the timers that are due run once, in the order of their times. One that is
/// started during a frame runs in the next frame at the earliest. A scene change cancels all but the persistent timers.
/// </summary>
public sealed class MyTimer(Log log)
{
    /// <summary>
    /// Tolerance in milliseconds. Rounding errors in the sum of many frame times must not delay a timer by a whole frame.
    /// </summary>
    const double Rounding = 1e-6;

    readonly Dictionary<int, Timer> armed = [];
    readonly PriorityQueue<Timer, (double, int)> waiting = new();
    readonly List<Timer> due = [];
    double now;
    int lastId;

    /// <summary>The number of active timers.</summary>
    public int Count => armed.Count;

    /// <summary>Runs the callback once after a number of milliseconds. Returns the timer's id, which is never 0.</summary>
    public int SetTimeout(Action callback, int millis, bool persistent = false) =>
        Arm(callback, millis, persistent, repeats: false);

    /// <summary>Runs the callback repeatedly, with a number of milliseconds between, until the timer is cleared.</summary>
    public int SetInterval(Action callback, int millis, bool persistent = false) =>
        Arm(callback, millis, persistent, repeats: true);

    /// <summary>Runs the callback in the next frame.</summary>
    public int Defer(Action callback) => SetTimeout(callback, 0);

    /// <summary>Cancels a timeout or an interval. The id of a timer that has ended is ignored.</summary>
    public void ClearTimeout(int id)
    {
        if (!armed.Remove(id, out var timer)) return;
        timer.Callback = null;
        waiting.Remove(timer, out _, out _);
    }

    /// <inheritdoc cref="ClearTimeout"/>
    public void ClearInterval(int id) => ClearTimeout(id);

    /// <summary>Cancels all timers that aren't persistent.</summary>
    public void ClearScene()
    {
        foreach (var timer in armed.Values)
            if (!timer.Persistent) ClearTimeout(timer.Id);
    }

    /// <summary>Advances the time by one frame and runs the timers that are due.</summary>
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
        // An error in a callback must stop neither the frame nor the interval: the checks of the connection are intervals, too.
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

        /// <summary>Null after the timer was cancelled or has run for the last time.</summary>
        public Action? Callback;
    }
}
