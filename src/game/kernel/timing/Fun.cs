namespace Zorvanta.Game.Kernel;

public static class Fun
{
    /// <summary>A callback that runs the given one at once and then ignores calls for a while.</summary>
    public static Action Debounce(MyTimer timer, Action callback, int waitMillis)
    {
        bool isOpen = true;
        return () =>
        {
            if (!isOpen) return;
            isOpen = false;
            callback();
            timer.SetTimeout(() => isOpen = true, waitMillis);
        };
    }
}
