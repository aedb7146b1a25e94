/*
 * Chooses the score display when it is registered: none outside carambole, the French one if the
 * match's mode asks for it, and otherwise the carambole one, even without a match.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

public sealed class CarambolePoolDisplayMediator(
    CarambolePoolDisplayView view, IPoolIdentifier poolIdentifier, MatchManager matchManager) : Mediator
{
    public override void OnRegister()
    {
        if (!poolIdentifier.IsCarambole) view.Hide();
        else if (matchManager.Match?.GetTypeModeA<IPoolGameMode>()?.IsFrench == true) view.ShowFrench();
        else view.ShowCarambole();
    }
}
