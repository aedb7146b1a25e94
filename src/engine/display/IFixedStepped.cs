namespace Zorvanta.Engine.Display;

/// <summary>Runs 60 times per second of game time, independent of the frame rate.</summary>
public interface IFixedStepped
{
    void OnFixedStep();
}
