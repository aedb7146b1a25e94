/*
 * Starts the subsystems in list order with the root injector; an exception in one keeps later ones
 * from starting.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>Starts the services.</summary>
public sealed class IocLoaderCommand(Context rootContext, IReadOnlyList<Subsystem> subsystems) : Command
{
    public override void Execute()
    {
        foreach (var subsystem in subsystems) subsystem.Start(rootContext.Injector);
    }
}
