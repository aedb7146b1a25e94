namespace Zorvanta.Physics;

/// <summary>Where a world reports to. Each world has its own, so that one's events never reach the other's listeners.</summary>
public sealed class PhysicDispatcher
{
    readonly Dictionary<string, Action<object?>> listeners = [];

    public void AddListener(string eventName, Action<object?> listener) =>
        listeners[eventName] = listeners.GetValueOrDefault(eventName) + listener;

    public void RemoveListener(string eventName, Action<object?> listener)
    {
        if (listeners.GetValueOrDefault(eventName) - listener is { } rest)
            listeners[eventName] = rest;
        else
            listeners.Remove(eventName);
    }

    /// <summary>Lets the world leave out what nobody asks for.</summary>
    public bool HasListener(string eventName) => listeners.ContainsKey(eventName);

    /// <summary>Runs every listener before it returns.</summary>
    public void Dispatch(string eventName, object? data) => listeners.GetValueOrDefault(eventName)?.Invoke(data);
}
