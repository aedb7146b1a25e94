namespace Zorvanta.Game.Kernel;

/// <summary>One choice in a match's set-up. The server and match records refer to it by name.</summary>
public interface IConfigOption
{
    string Name { get; }
}
