namespace Zorvanta.Engine.Contexts;

/// <summary>Which mediator each class of view gets in a context.</summary>
public sealed class MediatorBinder
{
    readonly Injector injector;
    readonly Dictionary<Type, Type> bindings = [];
    readonly Dictionary<object, Mediator> alive = new(ReferenceEqualityComparer.Instance);

    internal MediatorBinder(Injector injector) => this.injector = injector;

    public void Bind<TView, TMediator>() where TMediator : Mediator => bindings[typeof(TView)] = typeof(TMediator);

    /// <summary>Injects the view and gives it its mediator; false when this context has none for its class.</summary>
    internal bool Mediate(object view)
    {
        if (!bindings.TryGetValue(view.GetType(), out var type)) return false;
        injector.Inject(view);
        var mediator = (Mediator)injector.Create(type, view);
        alive[view] = mediator;
        mediator.OnRegister();
        return true;
    }

    internal void Release(object view)
    {
        if (alive.Remove(view, out var mediator)) mediator.Remove();
    }

    internal void ReleaseAll()
    {
        foreach (object view in alive.Keys.ToArray()) Release(view);
    }
}
