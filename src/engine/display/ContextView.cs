using Zorvanta.Engine.Contexts;

namespace Zorvanta.Engine.Display;

/// <summary>
/// Creates a context for the views below its object. It belongs on the root of a scene with services of its own, or of the
/// objects that outlive the scenes.
/// </summary>
/// <param name="bind">Binds the context's services.</param>
public class ContextView(Action<Context>? bind = null) : Component
{
    public Context? Context { get; private set; }

    /// <summary>Creates the context. Everything below the object exists by then.</summary>
    /// <param name="root">The stage's first context, or null when creating that one.</param>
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

    /// <summary>Fills a view, unless the context hasn't started yet: its start fills all views.</summary>
    internal void Fill(View view)
    {
        if (Context is { IsStarted: true }) view.FillFrom(Context);
    }

    sealed class SceneContext(Context? root, string name, Action<Context>? bind) : Context(root, name)
    {
        protected override void MapBindings() => bind?.Invoke(this);
    }
}
