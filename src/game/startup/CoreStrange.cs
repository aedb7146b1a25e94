using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>The root of the objects that outlive the scenes. It creates the root context, which all scenes share.</summary>
public sealed class CoreStrange(IReadOnlyList<Subsystem> subsystems) : ContextView
{
    protected override Context CreateContext(Context? root) => new CoreContext(Stage, subsystems);
}
