using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Match;

public abstract class AbstractMatch(IConnectionMode connection, IVenue? venue) : IMatch
{
    bool isActive;

    public string Id { get; set; } = "";
    public IConnectionMode Connection => connection;
    public IVenue? Venue => venue;
    public IGameMode? TypeModeA { get; set; }
    public IGameMode? TypeModeB { get; set; }
    public IGameMode? TypeModeC { get; set; }
    public IPlayersMode? PlayersMode { get; set; }
    public List<IGamePlayer> Players { get; } = [];

    public T? GetTypeModeA<T>() where T : class => (T?)TypeModeA;

    public T? GetTypeModeB<T>() where T : class => (T?)TypeModeB;

    public T? GetTypeModeC<T>() where T : class => (T?)TypeModeC;

    public void Active() => isActive = true;

    public bool IsActive() => isActive;

    public bool IsOnline() => connection.IsOnline();

    public bool IsOffline() => !IsOnline();

    public bool Is2PlayersMode() => PlayersMode?.Name == Players2Mode.NAME;

    public bool Is3PlayersMode() => PlayersMode?.Name == Players3Mode.NAME;

    public bool Is4PlayersMode() => PlayersMode?.Name == Players4Mode.NAME;

    public bool IsCouplesMode() => PlayersMode?.Name == CouplesMode.NAME;
}
