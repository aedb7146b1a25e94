using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Avatars;

/// <summary>The players' faces.</summary>
public sealed class AvatarsSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage)
    {
        stage.Scenes[AvatarEditor.Scene] = AvatarometerLayout.Build;
        stage.Templates[AvatarCartView.RESOURCES_NAME] = AvatarCartLayout.Build;
        AvatarExhibits.LoadLayouts(stage);
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<AvatarPictures>();
        context.Injector.Share<AvatarConfigurator>();
        context.Injector.Share<AvatarEditor>();
    }

    public override void LoadMediators(Context context)
    {
        context.Mediators.Bind<AvatarometerView, AvatarometerMediator>();
        context.Mediators.Bind<AvatarCartView, AvatarCartMediator>();
    }

    public override void LoadCommands(Context context) => context.Dispatcher.AddListener(
        CoreEvents.LOGOUT, () => context.Injector.Get<AvatarConfigurator>().Forget());

    public override void Start(Injector services)
    {
        var pictures = services.Get<AvatarPictures>();
        services.Get<Stage>().TimersDue += _ => pictures.BeginFrame();
        AvatarExhibits.AddTo(services.Get<Gallery>());
    }
}
