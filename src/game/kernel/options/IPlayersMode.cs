namespace Zorvanta.Game.Kernel;

/// <summary>The number of players in a match, and whether they play in couples.</summary>
public interface IPlayersMode : IConfigOption
{
    int GetNumberPlayers();
    bool IsCouples();
}
