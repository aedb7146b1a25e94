using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>A match: who sits at the table, where, and by which rules.</summary>
public interface IMatch
{
    /// <summary>Empty when the server knows nothing of the match.</summary>
    string Id { get; set; }

    IConnectionMode Connection { get; }
    IVenue? Venue { get; }
    IGameMode? TypeModeA { get; set; }
    IGameMode? TypeModeB { get; set; }
    IGameMode? TypeModeC { get; set; }
    IPlayersMode? PlayersMode { get; set; }

    /// <summary>The seats, in the order of their turns.</summary>
    List<IGamePlayer> Players { get; }

    /// <summary>The mode as the game's own kind of mode.</summary>
    T? GetTypeModeA<T>() where T : class;

    T? GetTypeModeB<T>() where T : class;

    T? GetTypeModeC<T>() where T : class;

    /// <summary>The match has been launched.</summary>
    void Active();

    bool IsActive();
    bool IsOnline();
    bool IsOffline();
    bool Is2PlayersMode();
    bool Is3PlayersMode();
    bool Is4PlayersMode();
    bool IsCouplesMode();
}
