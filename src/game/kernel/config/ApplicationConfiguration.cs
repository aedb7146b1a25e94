using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// What a game brings to the platform: its versions, modes, venues, actions, player class and products. One for the whole
/// run; the game completes it in its constructor.
/// </summary>
public abstract class ApplicationConfiguration(ISFSConfig sfsConfig) : GameConfigBase
{
    public const string EngineVersion = "4.0.0";

    readonly List<Type> actions = [];
    Func<PlayerDto, string, GamePlayer> createPlayer = (record, zone) => new GamePlayer(record, zone);

    public virtual string AppVersion => "4.0.0";
    public string SlotsVersion => "3.0.0";
    public string AppZone => sfsConfig.ZoneName();

    /// <summary>The venues of online matches, in the order in which players meet them.</summary>
    public VenueConfiguration VenueConfiguration { get; } = new VenueConfiguration();

    /// <summary>The game's kinds of action, in the order of their registration.</summary>
    public IReadOnlyList<Type> Actions => actions;

    /// <summary>All that the shops sell.</summary>
    public ProductCatalogue Products { get; } = new();

    public void AddVenue(Venue venue) => VenueConfiguration.Add(venue);

    public void RegisterAction<T>() where T : ActionBase, new() => actions.Add(typeof(T));

    /// <summary>Gives the seats of matches a class of the game's own.</summary>
    public void SetPlayerClass(Func<PlayerDto, string, GamePlayer> create) => createPlayer = create;

    public GamePlayer CreatePlayer(PlayerDto record) => createPlayer(record, AppZone);

    /// <summary>Whether a player has anything to choose: not with a single game mode and a single number of players.</summary>
    public bool HasMatchSettingsToConfig() => GetGameModesA().Count != 1 || GetPlayersModes().Count != 1;
}
