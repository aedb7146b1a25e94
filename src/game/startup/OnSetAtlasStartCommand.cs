using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Startup;

/// <summary>Loads the flags and then connects to the server. The attempt fails after five seconds.</summary>
public sealed class OnSetAtlasStartCommand(
    Flags flags, ISmartfoxServerMediator sfsMediator, MyTimer timer, Context context) : Command
{
    const int ConnectDelay = 40, ConnectionLimit = 5000;

    public override void Execute()
    {
        timer.SetTimeout(CheckSfsConnection, ConnectionLimit);
        flags.Load();
        timer.SetTimeout(sfsMediator.Reconnect, ConnectDelay);
    }

    void CheckSfsConnection()
    {
        if (!sfsMediator.IsConnected()) context.Run<OnConnectionFailCommand>();
    }
}
