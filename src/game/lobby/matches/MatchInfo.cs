using System.Globalization;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Lobby;

/// <summary>A match that runs or has ended, as the server recorded it.</summary>
/// <param name="players">Those who play or played, in the order of their seats.</param>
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

    /// <summary>Those who had won all of the day's points there before.</summary>
    public IReadOnlyList<Player> PlayersWithoutPoints => Named(record.matchFinishInfo.maxDailyPointsReachedNames);

    /// <summary>What each player got, by his id; nothing in older records.</summary>
    public IReadOnlyDictionary<string, int> Points => record.matchFinishInfo.points;

    /// <summary>How far each was at the table, by his id; nothing in 9-ball and in older records.</summary>
    public IReadOnlyDictionary<string, int> Scores => record.matchFinishInfo.scores;

    /// <summary>None while the match runs.</summary>
    public MatchResultDto? MatchResult => record.matchFinishInfo.results.Values.FirstOrDefault();

    public bool IsOpen => record.state.IsOpen();
    public bool IsInvalid => record.matchFinishInfo.isInvalid;
    public bool IsCheat => record.matchFinishInfo.isCheat;

    GameMode? ModeAt(int index) => record.matchConfig.modes.ElementAtOrDefault(index) is { } mode ? new(mode.name) : null;

    Player[] Named(List<string> names) => [.. names.SelectMany(name => players.Where(player => player.IsCalled(name)))];

    /// <summary>The server writes its own time; a date that is missing is the earliest there is.</summary>
    static DateTime Read(string date) =>
        DateTime.TryParse(date, CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var read) ? read : default;
}
