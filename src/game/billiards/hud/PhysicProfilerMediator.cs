/*
 * Makes the profiler visible only if developer accounts or a developer server are configured, and
 * passes slow physics steps on to it.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Billiards;

public sealed class PhysicProfilerMediator(PhysicProfilerView view, GameSettings settings) : Mediator
{
    public override void OnRegister()
    {
        view.Object.IsActive = settings.DeveloperAccounts.Count > 0 || settings.DeveloperServerName.Length > 0;
        Listen<double>(GameEvents.SLOW_PHYSIC_STEP, view.AddNexTime);
    }
}
