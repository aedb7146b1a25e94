namespace Zorvanta.Engine.Display;

/// <summary>Runs in each frame after the updates, timers and tweens.</summary>
public interface ILateUpdated
{
    void OnLateFrame();
}
