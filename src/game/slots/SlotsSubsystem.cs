using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The slot machines: the small one of the lobby, and the venues with five reels.</summary>
public sealed class SlotsSubsystem : Subsystem
{
    public override void LoadLayouts(Stage stage) => BonusCardExhibits.LoadLayouts(stage);

    public override void Start(Injector services)
    {
        services.Create(typeof(SlotsHomeAssetLoader));
        BonusCardExhibits.AddTo(services.Get<Gallery>());
    }
}
