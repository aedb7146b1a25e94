namespace Zorvanta.Game.Kernel;

public class PlayersMode(string name, int numberOfPlayers, bool isCouples) : IPlayersMode
{
    public string Name => name;

    public int GetNumberPlayers() => numberOfPlayers;

    public bool IsCouples() => isCouples;
}
