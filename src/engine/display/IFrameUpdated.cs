namespace Zorvanta.Engine.Display;

/// <summary>Runs in each frame while the object is shown.</summary>
public interface IFrameUpdated
{
    void OnFrame(float seconds);
}
