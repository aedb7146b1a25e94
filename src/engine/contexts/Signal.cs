using System.Runtime.ExceptionServices;

namespace Zorvanta.Engine.Contexts;

/// <summary>
/// Something that a service tells whoever listens. Only its owner sends it. Handlers may add and remove handlers, and send again,
/// while it is sent.
/// </summary>
public interface ISignal
{
    /// <summary>A handler that listens already isn't added again.</summary>
    void Add(Action handler);

    void Remove(Action handler);
}

/// <inheritdoc/>
public sealed class Signal : ISignal
{
    readonly Listeners<Action> listeners = new();

    public void Add(Action handler) => listeners.Add(handler, handler);

    public void Remove(Action handler) => listeners.Remove(handler);

    /// <summary>Runs every handler before it returns. What goes wrong in one stops no other, and is thrown at the end.</summary>
    public void Send() => listeners.Send(static (handler, _) => handler(), 0);
}

/// <summary>A signal that carries a value; who doesn't need that may listen without it.</summary>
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

/// <param name="handler">What was added, by which it is removed.</param>
sealed class Listener<TCall>(Delegate handler, TCall call)
{
    public Delegate Handler => handler;
    public TCall Call => call;
    public bool IsRemoved { get; set; }
}

sealed class Listeners<TCall>
{
    /// <summary>Replaced, never changed, so that a signal goes to those who listened when it was sent.</summary>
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
