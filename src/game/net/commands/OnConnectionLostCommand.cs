using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Net;

public sealed class OnConnectionLostCommand(
    ISmartfoxServerMediator sfsMediator, ISceneController sceneController, Reconnection reconnection, MyTimer timer) : Command
{
    /// <summary>Milliseconds in which a change of scene comes to its end.</summary>
    const int SceneChange = 1000;

    public override void Execute()
    {
        reconnection.Begin();
        timer.SetTimeout(Insist, SceneChange, persistent: true);
    }

    /// <summary>The player may have left for another scene in the same moment. Without a line he would be lost there.</summary>
    void Insist()
    {
        if (!sfsMediator.IsConnected() && !sceneController.IsCurrentScene(Reconnection.Scene)) Execute();
    }
}
