using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>A match with its players, venue and modes.</summary>
public abstract class AbstractMatch(IConnectionMode connection, Venue? venue)
{
    bool isActive, isOver, isLeft;

    /// <summary>Empty for a match that the server doesn't know.</summary>
    public string Id { get; set; } = "";

    public Venue? Venue => venue;
    public IGameMode? TypeModeA { get; set; }
    public IGameMode? TypeModeB { get; set; }
    public IGameMode? TypeModeC { get; set; }
    public IPlayersMode? PlayersMode { get; set; }

    /// <summary>The seats, in the order of their turns.</summary>
    public List<GamePlayer> Players { get; } = [];

    /// <summary>
    /// Returns a player's seat, or null if they don't play in this match. The seat keeps the name that the player had when the
    /// match began.
    /// </summary>
    public GamePlayer? SeatOf(Player? player) => Players.Find(seat => seat.Is(player));

    /// <summary>The game mode, as the game's own type.</summary>
    public T? GetTypeModeA<T>() where T : class => (T?)TypeModeA;

    /// <summary>Marks the match as launched.</summary>
    public void Active() => isActive = true;

    public bool IsActive() => isActive;

    /// <summary>Marks the match as finished. Its result is final.</summary>
    public void End() => isOver = true;

    /// <summary>Notes that the player at this computer has given up.</summary>
    public void Leave() => isLeft = true;

    /// <summary>Whether the player at this computer is needed at the table.</summary>
    public bool NeedsPlayer => !isOver && !isLeft;

    /// <summary>Whether the match has been launched and has no result yet.</summary>
    public bool IsRunning => isActive && !isOver;

    public bool IsOnline() => connection.IsOnline();

    public bool IsOffline() => !IsOnline();

    public bool Is2PlayersMode() => PlayersMode?.Name == Players2Mode.NAME;

    public bool IsCouplesMode() => PlayersMode?.Name == CouplesMode.NAME;
}
