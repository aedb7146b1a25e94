namespace Zorvanta.Engine.Contexts;

/// <summary>Stands between one view and the rest of the program: it knows the events, the view doesn't.</summary>
public abstract class Mediator
{
    readonly List<Action> removals = [];

    [Inject] public Dispatcher Dispatcher { get; set; } = null!;

    /// <summary>The view is in the scene and both are injected.</summary>
    public virtual void OnRegister() { }

    /// <summary>The view goes. What <see cref="Listen(string, Action)"/> added is removed already.</summary>
    public virtual void OnRemove() { }

    /// <summary>Listens to the context's events for as long as the view lives.</summary>
    protected void Listen(string name, Action handler) => Listen(Dispatcher, name, handler);

    protected void Listen<T>(string name, Action<T> handler) => Listen(Dispatcher, name, handler);

    /// <summary>Listens to another dispatcher, such as the view's own, for as long as the view lives.</summary>
    protected void Listen(Dispatcher dispatcher, string name, Action handler)
    {
        dispatcher.AddListener(name, handler);
        removals.Add(() => dispatcher.RemoveListener(name, handler));
    }

    protected void Listen<T>(Dispatcher dispatcher, string name, Action<T> handler)
    {
        dispatcher.AddListener(name, handler);
        removals.Add(() => dispatcher.RemoveListener(name, handler));
    }

    internal void Remove()
    {
        foreach (var removal in removals) removal();
        removals.Clear();
        OnRemove();
    }
}
