using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Slots;

/// <summary>Who waits for an answer of the server. A new question takes the place of the one before.</summary>
sealed class AwaitedAnswer<T>(MyTimer timer) where T : class
{
    Action<T?>? waiting;
    int timeLimit;

    /// <param name="answered">Is called once, without an answer when none has come by then.</param>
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
