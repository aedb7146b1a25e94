namespace Zorvanta.Game.Kernel;

public class GameMode(string name) : IGameMode
{
    public string Name => name;
}
