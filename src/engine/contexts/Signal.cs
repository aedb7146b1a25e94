using System.Runtime.ExceptionServices;

namespace Zorvanta.Engine.Contexts;

/// <summary>
/// An event of a service, sent only by its owner. While it is being sent, handlers may add and remove handlers and send it again.
/// </summary>
public interface ISignal
{
    /// <summary>Adds a handler. Adding the same one twice has no effect.</summary>
    void Add(Action handler);

    void Remove(Action handler);
}

/// <inheritdoc/>
public sealed class Signal : ISignal
{
    readonly Listeners<Action> listeners = new();

    public void Add(Action handler) => listeners.Add(handler, handler);

    public void Remove(Action handler) => listeners.Remove(handler);

    /// <summary>Runs all handlers. If some fail, the others still run, and the errors are thrown at the end.</summary>
    public void Send() => listeners.Send(static (handler, _) => handler(), 0);
}

/// <summary>A signal that carries a value. Handlers may ignore it.</summary>
public sealed class Signal<T> : ISignal
{
    readonly Listeners<Action<T>> listeners = new();

    public void Add(Action<T> handler) => listeners.Add(handler, handler);

    public void Add(Action handler) => listeners.Add(handler, _ => handler());

    public void Remove(Action<T> handler) => listeners.Remove(handler);

    public void Remove(Action handler) => listeners.Remove(handler);

    /// <inheritdoc cref="Signal.Send"/>
    public void Send(T value) => listeners.Send(static (handler, value) => handler(value), value);
}

/// <param name="handler">The handler as it was added, to find it for removal.</param>
sealed class Listener<TCall>(Delegate handler, TCall call)
{
    public Delegate Handler => handler;
    public TCall Call => call;
    public bool IsRemoved { get; set; }
}

sealed class Listeners<TCall>
{
    /// <summary>
    /// Replaced instead of changed, so that a signal that is being sent reaches those who listened when it started.
    /// </summary>
    Listener<TCall>[] now = [];

    public void Add(Delegate handler, TCall call)
    {
        if (!now.Any(listener => listener.Handler == handler)) now = [.. now, new(handler, call)];
    }

    public void Remove(Delegate handler)
    {
        if (now.FirstOrDefault(listener => listener.Handler == handler) is not { } removed) return;
        removed.IsRemoved = true;
        now = [.. now.Where(listener => listener != removed)];
    }

    public void Send<T>(Action<TCall, T> run, T value)
    {
        List<Exception>? errors = null;
        foreach (var listener in now)
        {
            if (listener.IsRemoved) continue;
            try { run(listener.Call, value); }
            catch (Exception error) { (errors ??= []).Add(error); }
        }
        if (errors is [var only]) ExceptionDispatchInfo.Throw(only);
        if (errors != null) throw new AggregateException(errors);
    }
}
