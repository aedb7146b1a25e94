using System.Globalization;
using Zorvanta.Engine.Contexts;

namespace Zorvanta.Game.Kernel;

/// <summary>Starts the services, and takes up the assets version that this device had last.</summary>
public sealed class IocLoaderCommand : RawCommand
{
    [Inject] public Context RootContext { get; set; } = null!;
    [Inject] public IReadOnlyList<Subsystem> Subsystems { get; set; } = null!;
    [Inject] public ApplicationConfiguration AppConfig { get; set; } = null!;
    [Inject] public LocalStoreDriver Driver { get; set; } = null!;

    public override void Run()
    {
        foreach (var subsystem in Subsystems) subsystem.Start(RootContext.Injector);
        string stored = Driver.Get(AssetsBundleManager.VersionKey);
        AppConfig.AppCacheServerVersion = int.TryParse(stored, CultureInfo.InvariantCulture, out int version) ? version : AppConfig.AppCacheVersion;
    }
}
