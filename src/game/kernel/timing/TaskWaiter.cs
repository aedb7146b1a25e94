namespace Zorvanta.Game.Kernel;

/// <summary>Waits for background tasks, such as downloads, and reports their end on the game's thread.</summary>
public sealed class TaskWaiter(MyTimer timer)
{
    readonly List<Task> awaited = [];

    /// <summary>Whether any background task is still running.</summary>
    public bool IsWaiting => awaited.Exists(task => !task.IsCompleted);

    /// <summary>Runs the callback in the first frame after the task has ended, whether it succeeded or failed.</summary>
    public void Await<T>(Task<T> task, Action<Task<T>> ended)
    {
        int interval = 0;
        awaited.Add(task);
        interval = timer.SetInterval(() =>
        {
            if (!task.IsCompleted) return;
            timer.ClearInterval(interval);
            awaited.Remove(task);
            ended(task);
        }, 0, persistent: true);
    }
}
