namespace Zorvanta.Game.Kernel;

/// <summary>
/// Brings the end of work that runs beside the game, such as a download, back into the game's frames.
/// </summary>
public sealed class TaskWaiter(MyTimer timer)
{
    readonly List<Task> awaited = [];

    /// <summary>Whether something still runs beside the game.</summary>
    public bool IsWaiting => awaited.Exists(task => !task.IsCompleted);

    /// <summary>Runs the callback in the first frame in which the task has ended, however it ended.</summary>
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
