using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>Moves the curtain between the scenes.</summary>
public sealed class SceneTransitionService
{
    public Signal Opening { get; } = new();
    public Signal Closing { get; } = new();

    public void OpenAnimation() => Opening.Send();

    public void CloseAnimation() => Closing.Send();
}
