using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

public sealed class TransitionSceneContext(Context? root) : MVCSContextBase(root)
{
    protected override void MapMediators() => Mediators.Bind<TransitionUpdateView, NullMediator>();

    protected override void MapCommands() => Commands.Bind(Started).To<OnStartTransitionSceneCommand>().Once();
}
