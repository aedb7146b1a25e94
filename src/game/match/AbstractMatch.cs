using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

/// <summary>A match: who sits at the table, where, and by which rules.</summary>
public abstract class AbstractMatch(IConnectionMode connection, Venue? venue)
{
    bool isActive, isOver, isLeft;

    /// <summary>Empty when the server knows nothing of the match.</summary>
    public string Id { get; set; } = "";

    public Venue? Venue => venue;
    public IGameMode? TypeModeA { get; set; }
    public IGameMode? TypeModeB { get; set; }
    public IGameMode? TypeModeC { get; set; }
    public IPlayersMode? PlayersMode { get; set; }

    /// <summary>The seats, in the order of their turns.</summary>
    public List<GamePlayer> Players { get; } = [];

    /// <summary>
    /// Where a player sits; none when he plays elsewhere. At the table he is called as when he sat down, whatever his name is now.
    /// </summary>
    public GamePlayer? SeatOf(Player? player) => Players.Find(seat => seat.Is(player));

    /// <summary>The mode as the game's own kind of mode.</summary>
    public T? GetTypeModeA<T>() where T : class => (T?)TypeModeA;

    /// <summary>The match has been launched.</summary>
    public void Active() => isActive = true;

    public bool IsActive() => isActive;

    /// <summary>Its result stands.</summary>
    public void End() => isOver = true;

    /// <summary>The player of this device has given up.</summary>
    public void Leave() => isLeft = true;

    /// <summary>The player of this device is needed at the table.</summary>
    public bool NeedsPlayer => !isOver && !isLeft;

    /// <summary>It has been launched, and has no result yet.</summary>
    public bool IsRunning => isActive && !isOver;

    public bool IsOnline() => connection.IsOnline();

    public bool IsOffline() => !IsOnline();

    public bool Is2PlayersMode() => PlayersMode?.Name == Players2Mode.NAME;

    public bool IsCouplesMode() => PlayersMode?.Name == CouplesMode.NAME;
}
