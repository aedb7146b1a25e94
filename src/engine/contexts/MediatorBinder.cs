namespace Zorvanta.Engine.Contexts;

/// <summary>
/// Which mediator a class of view gets in a context. The root context's bindings count in every other, too; a class without
/// one is injected and needs no more.
/// </summary>
public sealed class MediatorBinder
{
    readonly Injector injector;
    readonly MediatorBinder? root;
    readonly Dictionary<Type, Type> bindings = [];
    readonly Dictionary<object, Mediator> alive = new(ReferenceEqualityComparer.Instance);

    internal MediatorBinder(Injector injector, MediatorBinder? root) => (this.injector, this.root) = (injector, root);

    public void Bind<TView, TMediator>() where TMediator : Mediator => bindings[typeof(TView)] = typeof(TMediator);

    /// <summary>Injects the view and gives it its mediator, if its class has one.</summary>
    internal void Mediate(object view)
    {
        injector.Inject(view);
        if (Find(view.GetType()) is not { } type) return;
        var mediator = (Mediator)injector.Create(type, view);
        alive[view] = mediator;
        mediator.OnRegister();
    }

    internal void Release(object view)
    {
        if (alive.Remove(view, out var mediator)) mediator.Remove();
    }

    internal void ReleaseAll()
    {
        foreach (object view in alive.Keys.ToArray()) Release(view);
    }

    Type? Find(Type view) => bindings.GetValueOrDefault(view) ?? root?.Find(view);
}
