using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

public sealed class SceneTransitionMediator(SceneTransitionView view) : Mediator
{
    public override void OnRegister()
    {
        Listen(SceneTransitionEvent.OPEN_ANIMATION, view.OpenAnimation);
        Listen(SceneTransitionEvent.CLOSE_ANIMATION, view.CloseAnimation);
        Listen(SceneTransitionEvent.CLOSE_POSITION, view.CloseAnimation);
        Listen(CoreEvents.PRE_EXIT_SCENE, view.CloseAnimation);
    }
}
