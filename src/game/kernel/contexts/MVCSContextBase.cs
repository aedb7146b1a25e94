using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>A context whose bindings are made in a fixed order, with the views that any scene may hold.</summary>
public abstract class MVCSContextBase(Context? root) : Context(root)
{
    protected override void MapBindings()
    {
        SetupLoaders();
        MapServices();
        MapMediators();
        MapCommands();
        MapMandatoryMediators();
    }

    /// <summary>Creates the loaders of the features that the context has.</summary>
    protected virtual void SetupLoaders() { }

    protected virtual void MapServices() { }

    protected virtual void MapMediators() { }

    protected virtual void MapCommands() { }

    void MapMandatoryMediators()
    {
        foreach (var subsystem in Injector.Get<IReadOnlyList<Subsystem>>()) subsystem.LoadMandatoryMediators(this);
    }
}
