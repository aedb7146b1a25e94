using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Kernel;

/// <summary>A command with the root object of the context that runs it.</summary>
public abstract class RawCommand : Command
{
    [Inject(Context.ViewKey)] public DisplayObject ContextView { get; set; } = null!;

    public sealed override void Execute() => Run();

    public abstract void Run();
}
