using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

/// <summary>The kind of match that the player is looking for. It is kept until the session ends.</summary>
public sealed class LimboSession(ApplicationConfiguration appConfig)
{
    IConfigDefinition? config, customConfig;
    Venue? venue;

    public Venue Venue => venue ?? VenueConfiguration.Standard[0];

    public void Forget() => (config, customConfig, venue) = (null, null, null);

    public void SaveVenue(Venue chosen) => venue = chosen;

    public void SaveConfiguration(IConfigDefinition chosen) => config = chosen;

    /// <summary>Saves the modes that the player has chosen. They are preselected the next time.</summary>
    public void SaveCustomConfiguration(IConfigDefinition chosen) => config = customConfig = chosen;

    /// <summary>Returns the modes that the player chose last, or null.</summary>
    public IConfigDefinition? LoadCustomConfiguration() => customConfig;

    /// <summary>
    /// Returns the match to request from the server. Where the player has chosen nothing, all modes are acceptable.
    /// </summary>
    public GameConfigBase LoadConfiguration()
    {
        var definition = new ConfigDefinition();
        foreach (var field in appConfig.GetDefinition().GetFields())
            definition.AddField(config?.GetField(field.Name) is { } chosen && !chosen.IsEmpty() ? chosen : field);
        var result = new GameConfigBase { Venue = Venue };
        result.SetConfigDefinition(definition);
        return result;
    }
}
