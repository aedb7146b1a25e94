using Zorvanta.Contract;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

/// <summary>Opens the reconnection scene after a failed attempt to connect, unless the attempt came from that scene.</summary>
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
