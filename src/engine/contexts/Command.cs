namespace Zorvanta.Engine.Contexts;

/// <summary>
/// Work that an event sets off. A command lives for one firing; one that waits for something retains itself, and the next
/// command of its sequence runs when it releases itself.
/// </summary>
public abstract class Command
{
    Action? released;

    /// <summary>The name of the event that fired the command.</summary>
    public string EventName { get; private set; } = "";

    /// <summary>The event's payload.</summary>
    public object? Data { get; private set; }

    protected internal bool IsRetained { get; private set; }
    internal bool IsStopped { get; private set; }

    [Inject] public Dispatcher Dispatcher { get; set; } = null!;

    public abstract void Execute();

    protected void Retain() => IsRetained = true;

    protected void Release()
    {
        if (!IsRetained) return;
        IsRetained = false;
        released?.Invoke();
    }

    /// <summary>Ends the sequence: the commands after this one don't run.</summary>
    protected void Stop()
    {
        IsStopped = true;
        IsRetained = false;
    }

    internal void Fire(string eventName, object? data, Action? onReleased)
    {
        EventName = eventName;
        Data = data;
        Execute();
        // Set only now: a release inside Execute is no wait, and the caller goes on by itself.
        released = onReleased;
    }
}
