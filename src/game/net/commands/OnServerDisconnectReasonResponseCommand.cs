using Zorvanta.Contract.Connection;
using Zorvanta.Engine.Contexts;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Net;

/// <summary>The server is about to drop this player and says why; the loss itself comes after this.</summary>
public sealed class OnServerDisconnectReasonResponseCommand(ISfsSerializer sfsSerializer, ISmartfoxServerMediator sfsMediator) : Command
{
    public override void Execute() => sfsMediator.UpdateDisconnectReason(
        sfsSerializer.Deserialize(new DisconnectionReasonResponse(), ((ExtensionResponse)Data!).Data).Reason);
}
