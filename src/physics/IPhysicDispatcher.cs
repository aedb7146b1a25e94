namespace Zorvanta.Physics;

/// <summary>Where a world reports to. Each world has its own, so that one's events never reach the other's listeners.</summary>
public interface IPhysicDispatcher
{
    void AddListener(string eventName, Action<object?> listener);
    void RemoveListener(string eventName, Action<object?> listener);

    /// <summary>Lets the world leave out what nobody asks for.</summary>
    bool HasListener(string eventName);

    /// <summary>Runs every listener before it returns.</summary>
    void Dispatch(string eventName, object? data);
}
