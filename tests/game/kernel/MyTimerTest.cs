/*
 * Tests the game's timers without a real clock: Advance passes seconds, while delays are given in
 * milliseconds. Callbacks write their names into runs, so each test can compare which ones ran and
 * in what order, and failures end up in log.
 */
using Zorvanta.Game.Kernel;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class MyTimerTest
{
    readonly ErrorLog log = new();
    readonly List<string> runs = [];
    readonly MyTimer timer;

    public MyTimerTest() => timer = new MyTimer(new Log(log));

    void Frames(int count)
    {
        for (int i = 0; i < count; i++) timer.Advance(1 / 60.0);
    }

    Action Run(string name) => () => runs.Add(name);

    [Fact]
    public void RunsEachTimerInTheFirstFrameInWhichItsTimeHasPassed()
    {
        timer.SetTimeout(Run("100 ms"), 100);
        timer.SetInterval(Run("50 ms"), 50);
        // Five frames make 83 ms, enough for 50 but not for 100. The sixth reaches 100 ms, where
        // the timeout and the interval's second run are both due and the timeout, set first, goes
        // first.
        Frames(5);
        Assert.Equal(["50 ms"], runs);
        Frames(1);
        Assert.Equal(["50 ms", "100 ms", "50 ms"], runs);
        Assert.Equal(1, timer.Count);
    }

    [Fact]
    public void KeepsTheOrderOfTheDelaysInAFrameThatTookLong()
    {
        // All four fall due in one long frame and have to run by delay, not in the order in which
        // they were set.
        foreach (int millis in (int[])[400, 50, 100, 0]) timer.SetTimeout(Run(millis + " ms"), millis);
        timer.Advance(1);
        Assert.Equal(["0 ms", "50 ms", "100 ms", "400 ms"], runs);
    }

    [Fact]
    public void DefersToTheNextFrameEvenInsideACallback()
    {
        // The outer callback runs in the first frame and defers again, which must not run before
        // the second.
        timer.Defer(() => timer.Defer(Run("second")));
        Frames(1);
        Assert.Empty(runs);
        Frames(1);
        Assert.Equal(["second"], runs);
    }

    [Fact]
    public void ClearsTimersOfEitherKindAlsoFromTheirOwnCallback()
    {
        int timeout = timer.SetTimeout(Run("timeout"), 0);
        // Declared before the timer is set, so that the callback can clear its own number.
        int interval = 0;
        interval = timer.SetInterval(() =>
        {
            runs.Add("interval");
            timer.ClearTimeout(interval);
        }, 10);
        // The clearing methods are swapped on purpose: either one clears both kinds. Unknown
        // numbers, such as 99, are ignored.
        timer.ClearInterval(timeout);
        timer.ClearTimeout(0);
        timer.ClearTimeout(99);
        Frames(10);
        Assert.Equal(["interval"], runs);
        Assert.Equal(0, timer.Count);
    }

    [Fact]
    public void OnlyPersistentTimersOutliveAScene()
    {
        timer.SetTimeout(Run("scene"), 100);
        timer.SetTimeout(Run("run"), 100, persistent: true);
        timer.ClearScene();
        Frames(10);
        Assert.Equal(["run"], runs);
    }

    [Fact]
    public void ACallbackThatFailsIsLoggedAndAnIntervalGoesOn()
    {
        timer.SetInterval(() => throw new InvalidOperationException("no answer"), 10);
        timer.SetTimeout(Run("other"), 10);
        Frames(2);
        Assert.Equal(["other"], runs);
        // Two frames make 33 ms, in which 10 ms pass three times, but an interval runs at most
        // once a frame, so there are two errors.
        Assert.Equal(2, log.Errors.Count());
        Assert.All(log.Errors, error => Assert.Contains("no answer", error));
    }
}
