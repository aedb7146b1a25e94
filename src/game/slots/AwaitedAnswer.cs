using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Slots;

/// <summary>Waits for an answer of the server, with a timeout. A new request ends the previous one without an answer.</summary>
sealed class AwaitedAnswer<T>(MyTimer timer) where T : class
{
    Action<T?>? waiting;
    int timeLimit;

    /// <param name="answered">Called once: with the answer, or with null after the timeout.</param>
    public void Await(int atMostMillis, Action<T?> answered)
    {
        Settle(null);
        waiting = answered;
        timeLimit = timer.SetTimeout(() => Settle(null), atMostMillis);
    }

    public void Settle(T? answer)
    {
        timer.ClearTimeout(timeLimit);
        var answered = waiting;
        waiting = null;
        answered?.Invoke(answer);
    }
}
