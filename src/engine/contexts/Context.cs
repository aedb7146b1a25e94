namespace Zorvanta.Engine.Contexts;

/// <summary>
/// The services of a part of the program, what they set off, and how long all this lives. The first context is the root; the
/// later ones join it and see what it shares.
/// </summary>
public abstract class Context
{
    readonly Subscriptions subscriptions = new();
    readonly List<Action> firstSteps = [];
    bool isRemoved;

    /// <param name="root">The root context; none for the root itself.</param>
    /// <param name="name">What errors call the context.</param>
    protected Context(Context? root, string? name = null)
    {
        Name = name ?? GetType().Name;
        Injector = new Injector(Name, root?.Injector);
        Injector.Bind(this);
    }

    /// <summary>The context has ended.</summary>
    public Signal Removed { get; } = new();

    public string Name { get; }
    public Injector Injector { get; }

    /// <summary>Its services are bound, and views may be filled.</summary>
    public bool IsStarted { get; private set; }

    /// <summary>Binds the services, fills the views that wait for them, and takes the first steps.</summary>
    public void Start(Action? fillViews = null)
    {
        MapBindings();
        IsStarted = true;
        fillViews?.Invoke();
        foreach (var step in firstSteps) step();
    }

    /// <summary>Lets a command run once the context has started, after those named before it.</summary>
    public void AtStart<T>() where T : Command => firstSteps.Add(Run<T>);

    public void Run<T>() where T : Command => Run<T>(null);

    /// <param name="data">What the command finds in <see cref="Command.Data"/>.</param>
    public void Run<T>(object? data) where T : Command
    {
        var command = Injector.Create<T>();
        command.Data = data;
        command.Execute();
    }

    /// <summary>Listens to a service for as long as the context lives.</summary>
    public void Listen(ISignal signal, Action handler) => subscriptions.Listen(signal, handler);

    public void Listen<T>(Signal<T> signal, Action<T> handler) => subscriptions.Listen(signal, handler);

    public void Remove()
    {
        if (isRemoved) return;
        isRemoved = true;
        subscriptions.End();
        OnRemove();
        Removed.Send();
    }

    protected abstract void MapBindings();

    protected virtual void OnRemove() { }
}
