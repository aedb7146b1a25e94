using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Kernel;

/// <summary>The modes a match can be played in.</summary>
public interface IConfigGame : ISfsSerializable
{
    /// <summary>Where to play; only a request to the server has one.</summary>
    Venue? Venue { get; set; }

    IConfigGame AddPlayersMode(IPlayersMode playersMode);
    IConfigGame AddGameModeA(IGameMode gameMode);
    IConfigGame AddGameModeB(IGameMode gameMode);
    IConfigGame AddGameModeC(IGameMode gameMode);

    IReadOnlyList<IPlayersMode> GetPlayersModes();
    IReadOnlyList<IGameMode> GetGameModesA();
    IReadOnlyList<IGameMode> GetGameModesB();
    IReadOnlyList<IGameMode> GetGameModesC();

    IPlayersMode? GetDefaultPlayersMode();
    IGameMode? GetDefaultGameModeA();
    IGameMode? GetDefaultGameModeB();
    IGameMode? GetDefaultGameModeC();

    IGameMode? FindGameMode(string gameModeName);
    IPlayersMode? FindPlayerMode(string playerModeName);

    /// <summary>Whether there is any game mode; players modes don't count.</summary>
    bool IsThereOptionsToConfig();

    void DisableCustomPlayers();
    bool IsEnabledCustomPlayers();
    void SetHumanAsDefaultOpponent();
    bool IsHumanDefaultOpponnent();

    IConfigDefinition GetDefinition();

    /// <summary>Takes over the four fields of a match's set-up; a missing one becomes empty, any other is left out.</summary>
    void SetConfigDefinition(IConfigDefinition config);
}
