using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>The root of what outlives the scenes. Its context is the first, which all scenes' contexts join.</summary>
public sealed class CoreStrange(IReadOnlyList<Subsystem> subsystems) : ContextView
{
    protected override Context CreateContext(Context? root) => new CoreContext(Stage, subsystems);
}
