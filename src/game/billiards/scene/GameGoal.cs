/*
 * Picks the goal's key by the kind of table, then by the mode, and translates it.
 */
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>The goal of the match, in a sentence.</summary>
public sealed class GameGoal(IPoolIdentifier poolIdentifier, MatchManager matchManager)
{
    /// <summary>
    /// With no match or no pool mode, the comparison with true fails and carambole is the fallback.
    /// </summary>
    public string Name =>
        poolIdentifier.Is8Ball ? "goal_8ball"
        : poolIdentifier.Is9Ball ? "goal_9ball"
        : matchManager.Match?.GetTypeModeA<IPoolGameMode>()?.IsFrench == true ? "goal_french"
        : "goal_carambole";

    public string Text => Trans.GameGet($"Match/{Name}");
}
