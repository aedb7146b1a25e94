namespace Zorvanta.Game.Kernel;

/// <summary>One choice of a match's set-up. Server and match records know it by its name.</summary>
public interface IConfigOption
{
    string Name { get; }
}
