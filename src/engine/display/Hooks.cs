namespace Zorvanta.Engine.Display;

/// <summary>Runs once, before the first frame in which the object is shown; all objects of the scene exist by then.</summary>
public interface IStarted
{
    void OnStart();
}

/// <summary>Runs in each frame in which the object is shown.</summary>
public interface IFrameUpdated
{
    void OnFrame(float seconds);
}

/// <summary>Runs after the frame's updates, timers and tweens.</summary>
public interface ILateUpdated
{
    void OnLateFrame();
}

/// <summary>Runs sixty times a second of game time, however often frames are drawn.</summary>
public interface IFixedStepped
{
    void OnFixedStep();
}

/// <summary>Hears which scene has been loaded; objects that outlive their scene hear of each.</summary>
public interface ISceneLoaded
{
    void OnSceneLoaded(string scene);
}
