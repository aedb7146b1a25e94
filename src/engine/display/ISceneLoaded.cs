namespace Zorvanta.Engine.Display;

/// <summary>Runs whenever a scene has been loaded, also on objects that outlive the scenes.</summary>
public interface ISceneLoaded
{
    void OnSceneLoaded(string scene);
}
