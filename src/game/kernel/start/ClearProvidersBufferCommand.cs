using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>Forgets who still waits for an answer in the scene that ends.</summary>
public sealed class ClearProvidersBufferCommand : RawCommand
{
    [Inject] public IServerDatetimeProvider ServerDatetimeProvider { get; set; } = null!;

    public override void Run() => ServerDatetimeProvider.ClearAllRequests();
}
