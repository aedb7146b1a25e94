using Zorvanta.Engine.Contexts;

namespace Zorvanta.Engine.Display;

/// <summary>
/// The root of a scene that has bindings of its own, or of what outlives the scenes: it owns the context for the views below it.
/// </summary>
/// <param name="bind">Makes the context's bindings.</param>
public class ContextView(Action<Context>? bind = null) : Component
{
    public Context? Context { get; private set; }

    /// <summary>Makes the context; everything below the object exists by then.</summary>
    /// <param name="root">The stage's first context; none for that one itself.</param>
    protected virtual Context CreateContext(Context? root) => new SceneContext(root, Object.Name, bind);

    protected override void OnCreated() => StartContext();

    protected override void OnDestroyed() => Context?.Remove();

    protected void StartContext()
    {
        var context = CreateContext(Stage.RootContext);
        Stage.RootContext ??= context;
        Context = context;
        context.Start(() =>
        {
            foreach (var view in Object.GetInTree<View>().ToArray())
                if (view.Object.GetAbove<ContextView>() == this) Stage.Guard(() => view.FillFrom(context));
        });
    }

    /// <summary>Before the context has started, the view waits for that.</summary>
    internal void Fill(View view)
    {
        if (Context is { IsStarted: true }) view.FillFrom(Context);
    }

    sealed class SceneContext(Context? root, string name, Action<Context>? bind) : Context(root, name)
    {
        protected override void MapBindings() => bind?.Invoke(this);
    }
}
