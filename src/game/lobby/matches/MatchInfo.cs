using System.Globalization;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Lobby;

/// <summary>A running or past match, as recorded by the server.</summary>
/// <param name="players">The players, in the order of their seats.</param>
public sealed class MatchInfo(MatchDto record, IReadOnlyList<Player> players)
{
    const int PLAYERS_MODE_INDEX = 0, TYPE_MODE_A_INDEX = 1, TYPE_MODE_B_INDEX = 2, TYPE_MODE_C_INDEX = 3;

    public string Id => record.id;
    public DateTime CreatedAt => Read(record.createdAt);
    public DateTime ClosedAt => Read(record.closedAt);

    public IGameMode? TypeModeA => ModeAt(TYPE_MODE_A_INDEX);
    public IGameMode? TypeModeB => ModeAt(TYPE_MODE_B_INDEX);
    public IGameMode? TypeModeC => ModeAt(TYPE_MODE_C_INDEX);

    public IPlayersMode PlayersMode => record.matchConfig.modes.ElementAtOrDefault(PLAYERS_MODE_INDEX) is { } mode
        ? new PlayersMode(mode.name, mode.numberOfPlayers, mode.name == CouplesMode.NAME) : new Players2Mode();

    public Venue Venue => new(record.venue.name, record.venue.bet, record.venue.minimumLevel, record.venue.isVip);

    public IReadOnlyList<Player> Players => players;
    public IReadOnlyList<Player> OfflinePlayers => Named(record.matchFinishInfo.offlinePlayerNames);

    /// <summary>The players who got no points, because they had already won the most that are possible in a day.</summary>
    public IReadOnlyList<Player> PlayersWithoutPoints => Named(record.matchFinishInfo.maxDailyPointsReachedNames);

    /// <summary>The points that each player got, by player id. Empty in older records.</summary>
    public IReadOnlyDictionary<string, int> Points => record.matchFinishInfo.points;

    /// <summary>The final score of each player, by player id. Empty in 9-ball and in older records.</summary>
    public IReadOnlyDictionary<string, int> Scores => record.matchFinishInfo.scores;

    /// <summary>Null while the match runs.</summary>
    public MatchResultDto? MatchResult => record.matchFinishInfo.results.Values.FirstOrDefault();

    public bool IsOpen => record.state.IsOpen();
    public bool IsInvalid => record.matchFinishInfo.isInvalid;
    public bool IsCheat => record.matchFinishInfo.isCheat;

    GameMode? ModeAt(int index) => record.matchConfig.modes.ElementAtOrDefault(index) is { } mode ? new(mode.name) : null;

    Player[] Named(List<string> names) => [.. names.SelectMany(name => players.Where(player => player.IsCalled(name)))];

    /// <summary>Reads a date in the server's time. A missing one becomes the earliest possible date.</summary>
    static DateTime Read(string date) =>
        DateTime.TryParse(date, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var read) ? read : default;
}
