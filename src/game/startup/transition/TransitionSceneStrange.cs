using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>Stands in for a scene whose bundles are not known to be there yet, behind the closed curtain.</summary>
public sealed class TransitionSceneStrange(TransitionUpdateView transitionUpdater)
    : ContextView(scene => scene.Commands.Bind(Context.Started).To<OnStartTransitionSceneCommand>())
{
    /// <summary>Milliseconds that the closed curtain and what the old scene left behind get to settle.</summary>
    const int StartDelay = 500;

    public TransitionUpdateView TransitionUpdater => transitionUpdater;

    protected override void OnCreated() => Stage.RootContext!.Injector.Get<MyTimer>().SetTimeout(StartContext, StartDelay);
}
