namespace Zorvanta.Engine.Display;

/// <summary>Runs sixty times a second of game time, however often frames are drawn.</summary>
public interface IFixedStepped
{
    void OnFixedStep();
}
