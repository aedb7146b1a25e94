using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Match;

/// <summary>The states of the match. Each state is a command, a turn or a step, and lasts until the next one begins.</summary>
public sealed class StateMachine(Context context)
{
    readonly Dictionary<Type, Signal> entered = [];
    Type? state;
    bool isStopped;

    /// <summary>Sent when the match is over or its scene ends. No state follows.</summary>
    public Signal Stopped { get; } = new();

    /// <summary>The signal that is sent when this turn or step has begun.</summary>
    public Signal Entered<TCommand>() where TCommand : Command
    {
        if (!entered.TryGetValue(typeof(TCommand), out var signal)) entered[typeof(TCommand)] = signal = new();
        return signal;
    }

    public bool Is<TCommand>() where TCommand : Command => state == typeof(TCommand);

    public void GoTo<TCommand>() where TCommand : Command
    {
        if (isStopped) return;
        state = typeof(TCommand);
        context.Run<TCommand>();
        Entered<TCommand>().Send();
    }

    public void Stop()
    {
        if (isStopped) return;
        isStopped = true;
        state = null;
        Stopped.Send();
    }

    public override string ToString() => state?.Name ?? "";
}
