using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>Forgets who still waits for an answer in the scene that ends.</summary>
public sealed class ClearProvidersBufferCommand(IServerDatetimeProvider serverDatetimeProvider) : RawCommand
{
    public override void Run() => serverDatetimeProvider.ClearAllRequests();
}
