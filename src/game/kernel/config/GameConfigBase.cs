using Zorvanta.Contract.Match;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Kernel;

/// <summary>The modes a match can be played in.</summary>
public class GameConfigBase : ISfsSerializable
{
    bool enableCustomPlayers = true;
    bool isHumanDefaultOpponnent;
    IConfigDefinition definition = Complete(new ConfigDefinition());

    /// <summary>The venue to play at. Only set for a request to the server.</summary>
    public Venue? Venue { get; set; }

    public GameConfigBase AddPlayersMode(IPlayersMode playersMode) => Add(PlayersField.NAME, playersMode);

    public GameConfigBase AddGameModeA(IGameMode gameMode) => Add(TypeAField.NAME, gameMode);

    public IReadOnlyList<IPlayersMode> GetPlayersModes() => Options<IPlayersMode>(PlayersField.NAME);

    public IReadOnlyList<IGameMode> GetGameModesA() => Options<IGameMode>(TypeAField.NAME);

    public IPlayersMode? GetDefaultPlayersMode() => GetPlayersModes().FirstOrDefault();

    public IGameMode? GetDefaultGameModeA() => GetGameModesA().FirstOrDefault();

    public IGameMode? FindGameMode(string gameModeName) => GetGameModesA().FirstOrDefault(mode => mode.Name == gameModeName);

    public IPlayersMode? FindPlayerMode(string playerModeName) =>
        GetPlayersModes().FirstOrDefault(mode => mode.Name == playerModeName);

    /// <summary>Whether there is any game mode; players modes don't count.</summary>
    public bool IsThereOptionsToConfig() => GetGameModesA().Count > 0;

    public void DisableCustomPlayers() => enableCustomPlayers = false;

    public bool IsEnabledCustomPlayers() => enableCustomPlayers;

    public void SetHumanAsDefaultOpponent() => isHumanDefaultOpponnent = true;

    public bool IsHumanDefaultOpponnent() => isHumanDefaultOpponnent;

    public IConfigDefinition GetDefinition() => definition;

    /// <summary>Copies the four fields of a match's set-up. Missing ones become empty, others are ignored.</summary>
    public void SetConfigDefinition(IConfigDefinition config) => definition = Complete(config);

    /// <summary>Returns the request for a match: the names of the chosen options by field, and the venue's name.</summary>
    public SfsObject SfsSerialize()
    {
        var result = new SfsObject();
        foreach (var field in definition.GetFields())
            result[field.Name] = field.GetOptions().Select(option => option.Name).ToArray();
        result["venue"] = (Venue ?? throw new InvalidOperationException("[GameConfigBase] A request for a match needs a venue."))
            .Name;
        return result;
    }

    static IConfigDefinition Complete(IConfigDefinition config) => new ConfigDefinition()
        .AddField(config.GetField(TypeAField.NAME) ?? new TypeAField())
        .AddField(config.GetField(TypeBField.NAME) ?? new TypeBField())
        .AddField(config.GetField(TypeCField.NAME) ?? new TypeCField())
        .AddField(config.GetField(PlayersField.NAME) ?? new PlayersField());

    GameConfigBase Add(string fieldName, IConfigOption option)
    {
        definition.GetField(fieldName)!.AddOption(option);
        return this;
    }

    List<T> Options<T>(string fieldName) => [.. definition.GetField(fieldName)!.GetOptions().OfType<T>()];
}
