using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Avatars;

/// <summary>The portraits of players.</summary>
public sealed class AvatarsSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage) => AvatarExhibits.LoadLayouts(stage);

    public override void LoadServices(Context context) => context.Injector.Share<AvatarPictures>();

    public override void Start(Injector services)
    {
        var pictures = services.Get<AvatarPictures>();
        services.Get<Stage>().TimersDue += _ => pictures.BeginFrame();
        AvatarExhibits.AddTo(services.Get<Gallery>());
    }
}
