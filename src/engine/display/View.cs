using Zorvanta.Engine.Contexts;

namespace Zorvanta.Engine.Display;

/// <summary>
/// A component with services: the context above it, or the root context, fills what it marks <see cref="InjectAttribute"/>. That
/// happens as soon as the view is in a stage's tree and the context has started, shown or not.
/// </summary>
public abstract class View : Component
{
    readonly Subscriptions subscriptions = new();
    bool isFilled;

    protected override void OnCreated()
    {
        if (Object.GetAbove<ContextView>() is { } above) above.Fill(this);
        else if (Stage.RootContext is { } root) FillFrom(root);
        else throw new InvalidOperationException($"{GetType().Name} on {Object} stands in no context.");
    }

    protected override void OnDestroyed() => subscriptions.End();

    /// <summary>Listens to a service for as long as the view lives.</summary>
    protected void Listen(ISignal signal, Action handler) => subscriptions.Listen(signal, handler);

    protected void Listen<T>(Signal<T> signal, Action<T> handler) => subscriptions.Listen(signal, handler);

    internal void FillFrom(Context context)
    {
        if (isFilled || IsDestroyed) return;
        isFilled = true;
        context.Injector.Inject(this);
    }
}
