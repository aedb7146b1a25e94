using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>A feature's bindings, for every context that has the feature.</summary>
public interface IContextLoader
{
    void LoadServices(Context context);
    void LoadMediators(Context context);
    void LoadCommands(Context context);
}
