using Zorvanta.Game.Kernel;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Match;

/// <summary>Sets up the match that is played next, and holds it until the one after.</summary>
public interface IMatchSessionConfigurator
{
    void SetUpOfflineMatch();

    /// <summary>Takes over the match of the room that the server joined this device to.</summary>
    void SetUpOnlineMatch(SfsObject roomVariables);

    void SetUpPreOnlineMatch();

    IMatch? GetMatch();

    /// <summary>Gives the match the first option of each field; a missing field or option leaves it as it is.</summary>
    void SetMatchConfig(IConfigDefinition config);

    /// <summary>Seats the players of a match on this device, one a field.</summary>
    void SetOfflinePlayerConfig(IConfigDefinition config);

    /// <summary>Seats the player of this device first, and then the opponents that the game gives by itself.</summary>
    void SetNoConfigurableOfflinePlayerConfig();
}
