namespace Zorvanta.Game.Kernel;

/// <summary>Whether a match is played through the server.</summary>
public interface IConnectionMode : IConfigOption
{
    bool IsOnline();
}
