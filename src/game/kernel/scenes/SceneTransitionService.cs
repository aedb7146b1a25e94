using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>Moves the curtain between the scenes.</summary>
public sealed class SceneTransitionService(Dispatcher dispatcher)
{
    public void OpenAnimation() => dispatcher.Dispatch(SceneTransitionEvent.OPEN_ANIMATION);

    public void CloseAnimation() => dispatcher.Dispatch(SceneTransitionEvent.CLOSE_ANIMATION);

    public void ClosePosition() => dispatcher.Dispatch(SceneTransitionEvent.CLOSE_POSITION);
}
