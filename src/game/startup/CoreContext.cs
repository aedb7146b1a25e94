using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>The root context, with the services of all subsystems and the steps in which the game starts.</summary>
public sealed class CoreContext(Stage stage, IReadOnlyList<Subsystem> subsystems) : Context(null)
{
    protected override void MapBindings()
    {
        Injector.Share(stage);
        Injector.Share<IReadOnlyList<Subsystem>>(subsystems);
        foreach (var subsystem in subsystems) subsystem.LoadServices(this);
        AtStart<IocLoaderCommand>();
        AtStart<CoreStartCommand>();
        AtStart<CoreOnFinishedInitializeCommand>();
        foreach (var subsystem in subsystems) subsystem.LoadCommands(this);
    }

    protected override void OnRemove()
    {
        foreach (var subsystem in subsystems) stage.Guard(() => subsystem.End(Injector));
    }
}
