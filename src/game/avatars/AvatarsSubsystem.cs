using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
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

    public override void Start(Injector services)
    {
        var pictures = services.Get<AvatarPictures>();
        services.Get<Stage>().TimersDue += _ => pictures.BeginFrame();
        services.Get<ISession>().LoggedOut.Add(services.Get<AvatarConfigurator>().Forget);
        services.Get<AssetsLoaderResolver>().AddHandle(AvatarEditor.Scene, CategoryList.Atlas);
        AvatarExhibits.AddTo(services.Get<Gallery>());
    }
}
