using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>The root of what outlives the scenes. Its context is the first, which all scenes' contexts join.</summary>
public sealed class CoreStrange(IReadOnlyList<Subsystem> subsystems) : ContextView
{
    protected override Context CreateContext(Context? root) => new CoreContext(Stage, subsystems);
}
