/*
 * Decides once, in Init, which of two score boards is active. Outside carambole it switches off
 * its own object and leaves both boards untouched. In carambole exactly one of them is active
 * afterwards.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>Contains the score boards of the two carambole modes, and shows that of the match.</summary>
public sealed class CarambolePoolDisplayView(
    CaramboleDisplayView caramboleDisplayView, FrenchDisplayView frenchDisplayView) : View
{
    [Inject] public IPoolIdentifier PoolIdentifier { get; set; } = null!;
    [Inject] public MatchManager MatchManager { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Object.IsActive = PoolIdentifier.IsCarambole;
        if (!PoolIdentifier.IsCarambole) return;
        // A missing match or mode gives null, which isn't true, so the plain carambole board is
        // the default.
        bool isFrench = MatchManager.Match?.GetTypeModeA<IPoolGameMode>()?.IsFrench == true;
        caramboleDisplayView.Object.IsActive = !isFrench;
        frenchDisplayView.Object.IsActive = isFrench;
    }
}
