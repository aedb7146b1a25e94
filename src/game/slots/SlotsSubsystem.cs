using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Slots;

/// <summary>The slot machines: the small one of the lobby, and the venues with five reels.</summary>
public sealed class SlotsSubsystem : Subsystem
{
    public override void Start(Injector services) => services.Create(typeof(SlotsHomeAssetLoader));
}
