namespace Zorvanta.Engine.Display;

/// <summary>Runs once, before the first frame in which the object is shown. All objects of the scene exist by then.</summary>
public interface IStarted
{
    void OnStart();
}
