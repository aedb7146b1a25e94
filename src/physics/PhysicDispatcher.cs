namespace Zorvanta.Physics;

public sealed class PhysicDispatcher : IPhysicDispatcher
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

    public bool HasListener(string eventName) => listeners.ContainsKey(eventName);

    public void Dispatch(string eventName, object? data) => listeners.GetValueOrDefault(eventName)?.Invoke(data);
}
