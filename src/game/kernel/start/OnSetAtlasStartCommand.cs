using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Net;

namespace Zorvanta.Game.Kernel;

/// <summary>Loads the flags and then connects to the server; without a connection after five seconds it has failed.</summary>
public sealed class OnSetAtlasStartCommand : RawCommand
{
    const int ConnectDelay = 40, ConnectionLimit = 5000;

    [Inject] public Flags Flags { get; set; } = null!;
    [Inject] public IAssetsBundleManager AssetsBundleManager { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator SfsMediator { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public override void Run()
    {
        Timer.SetTimeout(CheckSfsConnection, ConnectionLimit);
        AssetsBundleManager.LoadAssetBundle(Flags.ATLAS, OnFlagAtlasReady);
    }

    // A game without flags is still a game: the connection doesn't depend on them.
    void OnFlagAtlasReady(IAssetsBundleWrapper bundle)
    {
        if (bundle.IsDone()) Flags.Take(bundle);
        Timer.SetTimeout(SfsMediator.Reconnect, ConnectDelay);
    }

    void CheckSfsConnection()
    {
        if (!SfsMediator.IsConnected()) Dispatcher.Dispatch(CoreEvents.ON_CONNECTION_FAIL);
    }
}
