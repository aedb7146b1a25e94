namespace Zorvanta.Engine.Contexts;

/// <summary>
/// Events by name with an optional payload. A dispatch runs every handler before it returns; handlers may add and remove
/// handlers, and dispatch again, while it runs.
/// </summary>
public class Dispatcher
{
    // Arrays are replaced, never changed, so a dispatch can walk the one it started with.
    readonly Dictionary<string, Listener[]> listeners = [];

    public void AddListener(string name, Action handler) => Add(name, new PlainListener(handler));

    /// <summary>Adds a handler that takes the event's payload.</summary>
    public void AddListener<T>(string name, Action<T> handler) => Add(name, new PayloadListener<T>(handler));

    public void RemoveListener(string name, Action handler) => Remove(name, handler);

    public void RemoveListener<T>(string name, Action<T> handler) => Remove(name, handler);

    public bool HasListener(string name) => listeners.ContainsKey(name);

    public virtual void Dispatch(string name, object? data = null)
    {
        if (!listeners.TryGetValue(name, out var handlers)) return;
        foreach (var listener in handlers)
            if (!listener.Removed) listener.Call(name, data);
    }

    void Add(string name, Listener listener)
    {
        var present = listeners.GetValueOrDefault(name, []);
        if (!present.Any(other => other.Handler == listener.Handler)) listeners[name] = [.. present, listener];
    }

    void Remove(string name, Delegate handler)
    {
        if (!listeners.TryGetValue(name, out var present)) return;
        foreach (var listener in present) listener.Removed |= listener.Handler == handler;
        var left = present.Where(listener => !listener.Removed).ToArray();
        if (left.Length > 0) listeners[name] = left;
        else listeners.Remove(name);
    }

    abstract class Listener(Delegate handler)
    {
        public Delegate Handler => handler;
        public bool Removed;
        public abstract void Call(string name, object? data);
    }

    sealed class PlainListener(Action handler) : Listener(handler)
    {
        public override void Call(string name, object? data) => handler();
    }

    sealed class PayloadListener<T>(Action<T> handler) : Listener(handler)
    {
        public override void Call(string name, object? data)
        {
            if (data is T payload)
            {
                handler(payload);
            }
            else if (data == null && default(T) == null)
            {
                handler(default!);
            }
            else
            {
                throw new InvalidCastException($"[Dispatcher] A listener of \"{name}\" takes {typeof(T).Name}, "
                    + $"the event carries {data?.GetType().Name ?? "nothing"}.");
            }
        }
    }
}
