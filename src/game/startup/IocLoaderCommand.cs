using System.Globalization;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Startup;

/// <summary>Starts the services, and takes up the assets version that this device had last.</summary>
public sealed class IocLoaderCommand(
    Context rootContext, IReadOnlyList<Subsystem> subsystems, ApplicationConfiguration appConfig,
    LocalStoreDriver driver) : RawCommand
{
    public override void Run()
    {
        foreach (var subsystem in subsystems) subsystem.Start(rootContext.Injector);
        string stored = driver.Get(AssetsBundleManager.VersionKey);
        appConfig.AppCacheServerVersion = int.TryParse(stored, CultureInfo.InvariantCulture, out int version)
            ? version : appConfig.AppCacheVersion;
    }
}
