using Zorvanta.Engine.Contexts;

namespace Zorvanta.Engine.Display;

/// <summary>
/// A component that the context of its scene may inject and give a mediator. That happens as soon as the view is in a stage's
/// tree under a started context, shown or not.
/// </summary>
public abstract class View : Component
{
    Context? context;

    protected override void OnCreated() => Object.GetAbove<ContextView>()?.Mediate(this);

    protected override void OnDestroyed() => context?.Mediators.Release(this);

    internal void MediateIn(Context home)
    {
        if (context != null || IsDestroyed) return;
        context = home;
        home.Mediators.Mediate(this);
    }
}
