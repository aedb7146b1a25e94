namespace Zorvanta.Engine.Contexts;

/// <summary>Collects the signal handlers of an object, to remove them all when it ends.</summary>
public sealed class Subscriptions
{
    readonly List<Action> ends = [];

    public void Listen(ISignal signal, Action handler)
    {
        signal.Add(handler);
        ends.Add(() => signal.Remove(handler));
    }

    public void Listen<T>(Signal<T> signal, Action<T> handler)
    {
        signal.Add(handler);
        ends.Add(() => signal.Remove(handler));
    }

    public void End()
    {
        foreach (var end in ends) end();
        ends.Clear();
    }
}
