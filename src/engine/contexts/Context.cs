namespace Zorvanta.Engine.Contexts;

/// <summary>
/// The services of a part of the program, with the commands and listeners that end together with it. The first context is the
/// root. Later ones can also use what the root shares.
/// </summary>
public abstract class Context
{
    readonly Subscriptions subscriptions = new();
    readonly List<Action> firstSteps = [];
    bool isRemoved;

    /// <param name="root">The root context; null for the root itself.</param>
    /// <param name="name">The name shown in error messages.</param>
    protected Context(Context? root, string? name = null)
    {
        Name = name ?? GetType().Name;
        Injector = new Injector(Name, root?.Injector);
        Injector.Bind(this);
    }

    /// <summary>Sent when the context has ended.</summary>
    public Signal Removed { get; } = new();

    public string Name { get; }
    public Injector Injector { get; }

    /// <summary>Whether the services are bound, so that views can be filled.</summary>
    public bool IsStarted { get; private set; }

    /// <summary>Binds the services, fills the waiting views, and runs the start commands.</summary>
    public void Start(Action? fillViews = null)
    {
        MapBindings();
        IsStarted = true;
        fillViews?.Invoke();
        foreach (var step in firstSteps) step();
    }

    /// <summary>
    /// Adds a command that runs when the context has started. Commands run in the order in which they were added.
    /// </summary>
    public void AtStart<T>() where T : Command => firstSteps.Add(Run<T>);

    public void Run<T>() where T : Command => Run<T>(null);

    /// <param name="data">The value of <see cref="Command.Data"/>.</param>
    public void Run<T>(object? data) where T : Command
    {
        var command = Injector.Create<T>();
        command.Data = data;
        command.Execute();
    }

    /// <summary>Listens to a signal until the context ends.</summary>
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
