namespace Zorvanta.Game.Kernel;

/// <summary>
/// Brings the end of work that runs beside the game, such as a download, back into the game's frames.
/// </summary>
public sealed class TaskWaiter(MyTimer timer)
{
    /// <summary>Runs the callback in the first frame in which the task has ended, however it ended.</summary>
    public void Await<T>(Task<T> task, Action<Task<T>> ended)
    {
        int interval = 0;
        interval = timer.SetInterval(() =>
        {
            if (!task.IsCompleted) return;
            timer.ClearInterval(interval);
            ended(task);
        }, 0, persistent: true);
    }
}
