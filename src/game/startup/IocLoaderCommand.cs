using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>Starts the services.</summary>
public sealed class IocLoaderCommand(Context rootContext, IReadOnlyList<Subsystem> subsystems) : RawCommand
{
    public override void Run()
    {
        foreach (var subsystem in subsystems) subsystem.Start(rootContext.Injector);
    }
}
