namespace Zorvanta.Game.Kernel;

/// <summary>How many play a match, and whether in couples.</summary>
public interface IPlayersMode : IConfigOption
{
    int GetNumberPlayers();
    bool IsCouples();
}
