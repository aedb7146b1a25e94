using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>What a player has to do, in a sentence.</summary>
public sealed class GameGoal(IPoolIdentifier poolIdentifier, MatchManager matchManager)
{
    public string Text =>
        poolIdentifier.Is8Ball ? TransGame.Match.goal_8ball
        : poolIdentifier.Is9Ball ? TransGame.Match.goal_9ball
        : matchManager.Match?.GetTypeModeA<IPoolGameMode>()?.IsFrench == true ? TransGame.Match.goal_french
        : TransGame.Match.goal_carambole;
}
