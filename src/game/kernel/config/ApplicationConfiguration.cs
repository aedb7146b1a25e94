using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Players;

namespace Zorvanta.Game.Kernel;

/// <summary>
/// What is particular to this game: its versions, modes, venues, kinds of action, player class and products. The constructor of
/// the subclass fills it in.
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

    /// <summary>Sets how the players of a match are created, so that they can have a class of their own.</summary>
    public void SetPlayerClass(Func<PlayerDto, string, GamePlayer> create) => createPlayer = create;

    public GamePlayer CreatePlayer(PlayerDto record) => createPlayer(record, AppZone);

    /// <summary>Whether a match has anything to choose. It hasn't if there is one game mode and one number of players.</summary>
    public bool HasMatchSettingsToConfig() => GetGameModesA().Count != 1 || GetPlayersModes().Count != 1;
}
