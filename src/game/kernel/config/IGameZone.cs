namespace Zorvanta.Game.Kernel;

/// <summary>Which kind of game a zone code stands for.</summary>
public interface IGameZone
{
    string Name { get; }
    bool Is8Ball();
    bool Is9Ball();
    bool IsCarambole();
}
