using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>There is no server: the reconnection scene says so, unless it is the one that asked.</summary>
public sealed class OnConnectionFailCommand(
    ISmartfoxServerMediator sfsMediator, ISceneController sceneController, Reconnection reconnection, MyTimer timer) : Command
{
    const int Delay = 25;

    public override void Execute() => timer.SetTimeout(() =>
    {
        if (sceneController.IsCurrentScene(Reconnection.Scene)) return;
        sfsMediator.UpdateDisconnectReason(DisconnectionTypes.CONNECTION_FAIL);
        reconnection.Begin();
    }, Delay, persistent: true);
}
