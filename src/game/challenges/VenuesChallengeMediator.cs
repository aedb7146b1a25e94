using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Challenges;

/// <summary>Whoever looks for the next match learns first who would play him.</summary>
public sealed class VenuesChallengeMediator(ChallengePanels panels, MyTimer timer) : Mediator
{
    // The scene's own panels come first.
    public override void OnRegister() => timer.Defer(() => panels.ShowNext());
}
