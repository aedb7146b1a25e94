/*
 * Registers the basic services of the game and keeps the local store saved. LoadServices shares
 * the objects that already exist first and then the types that the injector creates. Start
 * connects the timer to the stage, has the store saved at intervals and asks for the flags; End
 * saves a last time.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Kernel;

/// <summary>Timers, scene changes, bundles, web requests, settings, and the values stored on this computer.</summary>
public sealed class KernelSubsystem(GameSettings settings, LocalStoreDriver store, GameStarter starter) : Subsystem
{
    const int SavingInterval = 1000;

    public override void LoadServices(Context context)
    {
        // The stage must already be in the injector, since the log, the clock and the random
        // numbers come from it.
        var stage = context.Injector.Get<Stage>();
        var log = new Log(stage.Log);
        context.Injector.Share(settings);
        context.Injector.Share(log);
        context.Injector.Share(stage.Services.Clock);
        context.Injector.Share(stage.Services.Random);
        context.Injector.Share(store);
        context.Injector.Share(starter);

        context.Injector.Share<MyTimer>();
        context.Injector.Share<TaskWaiter>();
        context.Injector.Share<ScreenInfo>();
        context.Injector.Share<ISFSConfig, SFSConfig>();
        context.Injector.Share<IZoneConfiguration, ZoneConfiguration>();
        context.Injector.Share<PlatformInfo>();
        context.Injector.Share<ISerializer, Serializer>();
        context.Injector.Share<ISfsSerializer, SfsSerializer>();
        context.Injector.Share<IEncripter, Encripter>();
        context.Injector.Share<ISceneController, SceneController>();
        context.Injector.Share<FirstScene>();
        context.Injector.Share<SceneTransitionService>();
        context.Injector.Share<GameChange>();
        context.Injector.Share<IHttpGateaway, HttpGateaway>();
        context.Injector.Share<KeptBundles>();
        context.Injector.Share<IAssetsBundleManager, AssetsBundleManager>();
        context.Injector.Share<AssetsLoaderResolver>();
        context.Injector.Share<Flags>();
    }

    public override void Start(Injector services)
    {
        // MyTimer is moved on by this event, and the saving set up next depends on it.
        services.Get<Stage>().TimersDue += services.Get<MyTimer>().Advance;
        services.Get<MyTimer>().SetInterval(() => store.SaveRest(), SavingInterval, persistent: true);
        services.Get<IAssetsBundleManager>().LoadAssetBundle(Flags.ATLAS);
    }

    /// <summary>
    /// Unlike the saving at intervals, this one is asked to wait, because no later one follows to
    /// catch up.
    /// </summary>
    public override void End(Injector services) => store.SaveRest(waits: true);
}
