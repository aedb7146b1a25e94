namespace Zorvanta.Engine.Display;

/// <summary>Hears which scene has been loaded; objects that outlive their scene hear of each.</summary>
public interface ISceneLoaded
{
    void OnSceneLoaded(string scene);
}
