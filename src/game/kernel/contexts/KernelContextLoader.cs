using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>For scenes with buttons that change the scene.</summary>
public sealed class KernelContextLoader : IContextLoader
{
    public void LoadServices(Context context) { }

    public void LoadMediators(Context context) => context.Mediators.Bind<SceneMono, NullMediator>();

    public void LoadCommands(Context context) { }
}
