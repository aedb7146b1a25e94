using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Lobby;

/// <summary>What kind of match the player looks for, until another one plays here.</summary>
public sealed class LimboSession(ApplicationConfiguration appConfig)
{
    IConfigDefinition? config, customConfig;
    Venue? venue;

    public Venue Venue => venue ?? VenueConfiguration.Standard[0];

    /// <summary>The next player chooses anew.</summary>
    public void Forget() => (config, customConfig, venue) = (null, null, null);

    public void SaveVenue(Venue chosen) => venue = chosen;

    public void SaveConfiguration(IConfigDefinition chosen) => config = chosen;

    /// <summary>Also proposes the choice when the player chooses again.</summary>
    public void SaveCustomConfiguration(IConfigDefinition chosen) => config = customConfig = chosen;

    /// <summary>None before the player has chosen modes.</summary>
    public IConfigDefinition? LoadCustomConfiguration() => customConfig;

    /// <summary>What to ask the server for. Where the player has chosen nothing, anything that the game has is welcome.</summary>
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
