namespace Zorvanta.Engine.Display;

/// <summary>Runs after the frame's updates, timers and tweens.</summary>
public interface ILateUpdated
{
    void OnLateFrame();
}
