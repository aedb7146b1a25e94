using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;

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
        Mediators.Bind<SoundButtonView, NullMediator>();
        Mediators.Bind<ProtectDoubleClickView, NullMediator>();
        Mediators.Bind<BackButtonView, NullMediator>();
        Mediators.Bind<HomeButtonView, NullMediator>();
        Mediators.Bind<ExitButtonView, NullMediator>();
        Mediators.Bind<OptionsButtonView, NullMediator>();
        Mediators.Bind<FormView, NullMediator>();
    }
}
