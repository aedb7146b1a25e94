using Zorvanta.Engine.Contexts;

namespace Zorvanta.Engine.Display;

/// <summary>
/// A component that uses services. The nearest context above it, or the root context, fills the properties marked with
/// <see cref="InjectAttribute"/>. That happens once the view is on a stage and the context has started, shown or not.
/// </summary>
public abstract class View : Component
{
    readonly Subscriptions subscriptions = new();
    bool isFilled;

    protected override void OnCreated()
    {
        if (Object.GetAbove<ContextView>() is { } above) above.Fill(this);
        else if (Stage.RootContext is { } root) FillFrom(root);
        else throw new InvalidOperationException($"{GetType().Name} on {Object} has no context above it.");
    }

    protected override void OnDestroyed() => subscriptions.End();

    /// <summary>Listens to a signal until the view is destroyed.</summary>
    protected void Listen(ISignal signal, Action handler) => subscriptions.Listen(signal, handler);

    protected void Listen<T>(Signal<T> signal, Action<T> handler) => subscriptions.Listen(signal, handler);

    internal void FillFrom(Context context)
    {
        if (isFilled || IsDestroyed) return;
        isFilled = true;
        context.Injector.Inject(this);
    }
}
