namespace Zorvanta.Engine.Contexts;

/// <summary>
/// The wiring of a part of the program: what is injected, which command an event sets off, which mediator a view gets.
/// The first context is the root; the later ones join it and see what it shares.
/// </summary>
public abstract class Context
{
    /// <summary>The event that a context dispatches to itself once it is wired.</summary>
    public const string Started = "CONTEXT_STARTED";

    readonly Subscriptions subscriptions = new();
    readonly List<Type> startCommands = [];
    readonly ContextDispatcher dispatcher;
    bool isRemoved;

    /// <param name="root">The root context; none for the root itself.</param>
    /// <param name="name">What errors call the context.</param>
    protected Context(Context? root, string? name = null)
    {
        Name = name ?? GetType().Name;
        Injector = new Injector(Name, root?.Injector);
        Commands = new CommandBinder(Injector);
        Mediators = new MediatorBinder(Injector, root?.Mediators);
        Bridge = root?.Bridge ?? new CrossContextBridge();
        dispatcher = new ContextDispatcher(this);
        Injector.Bind<Dispatcher>().ToValue(dispatcher);
        Injector.Bind<Context>().ToValue(this);
    }

    /// <summary>The context has ended.</summary>
    public event Action? Removed;

    public string Name { get; }
    public Injector Injector { get; }
    public CommandBinder Commands { get; }
    public MediatorBinder Mediators { get; }
    public CrossContextBridge Bridge { get; }
    public Dispatcher Dispatcher => dispatcher;
    public bool IsStarted { get; private set; }

    /// <summary>Makes the bindings and dispatches <see cref="Started"/>; in between, the views that wait are mediated.</summary>
    public void Start(Action? mediateViews = null)
    {
        Bridge.Join(this);
        MapBindings();
        IsStarted = true;
        mediateViews?.Invoke();
        dispatcher.DispatchHere(Started, null);
        Commands.RunInSequence(startCommands);
    }

    /// <summary>Lets a command run once the context is wired, after those named before it have ended.</summary>
    public void AtStart<T>() where T : Command => startCommands.Add(typeof(T));

    /// <summary>Ends the context: its views' mediators go first.</summary>
    public void Remove()
    {
        if (isRemoved) return;
        isRemoved = true;
        subscriptions.End();
        Mediators.ReleaseAll();
        OnRemove();
        Bridge.Leave(this);
        Removed?.Invoke();
    }

    /// <summary>Listens to a service for as long as the context lives.</summary>
    public void Listen(ISignal signal, Action handler) => subscriptions.Listen(signal, handler);

    public void Listen<T>(Signal<T> signal, Action<T> handler) => subscriptions.Listen(signal, handler);

    protected abstract void MapBindings();

    protected virtual void OnRemove() { }

    sealed class ContextDispatcher(Context context) : Dispatcher
    {
        public override void Dispatch(string name, object? data = null)
        {
            bool isShared = context.Bridge.Has(name);
            if (!isShared && !IsHeardHere(name) && context.Bridge.Contexts.FirstOrDefault(IsHeardIn) is { } hearer)
            {
                throw new InvalidOperationException(
                    $"[{context.Name}] dispatches \"{name}\", which only {hearer.Name} hears: add it to the bridge.");
            }
            DispatchHere(name, data);
            if (!isShared) return;
            foreach (var other in context.Bridge.Contexts)
                if (other != context && !other.isRemoved) other.dispatcher.DispatchHere(name, data);

            bool IsHeardIn(Context other) => !other.isRemoved && other.dispatcher.IsHeardHere(name);
        }

        bool IsHeardHere(string name) => context.Commands.Has(name) || HasListener(name);

        internal void DispatchHere(string name, object? data)
        {
            context.Commands.Fire(name, data);
            base.Dispatch(name, data);
        }
    }
}
