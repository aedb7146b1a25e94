namespace Zorvanta.Game.Kernel;

public interface IAppVersion
{
    string AppVersion { get; }

    /// <summary>The version of the asset bundles that this build was made with.</summary>
    int AppCacheVersion { get; }

    string AppZone { get; }
}
