using Zorvanta.Engine.Contexts;

namespace Zorvanta.Engine.Display;

/// <summary>
/// A component with services: the context above it, or the root context, injects it and gives it the mediator of its class,
/// if there is one. That happens as soon as the view is in a stage's tree and the context has started, shown or not.
/// </summary>
public abstract class View : Component
{
    Context? context;

    protected override void OnCreated()
    {
        if (Object.GetAbove<ContextView>() is { } above) above.Mediate(this);
        else if (Stage.RootContext is { } root) MediateIn(root);
        else throw new InvalidOperationException($"{GetType().Name} on {Object} stands in no context.");
    }

    protected override void OnDestroyed() => context?.Mediators.Release(this);

    internal void MediateIn(Context home)
    {
        if (context != null || IsDestroyed) return;
        context = home;
        home.Mediators.Mediate(this);
    }
}
