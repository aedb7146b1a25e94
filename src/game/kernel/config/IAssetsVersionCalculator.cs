namespace Zorvanta.Game.Kernel;

/// <summary>The numbers under which a build's asset bundles are cached.</summary>
public interface IAssetsVersionCalculator
{
    /// <summary>Where the versions of a game start; an unknown game is a <see cref="KeyNotFoundException"/>.</summary>
    int GetGameVersion(string gameAlias);

    /// <summary>One number for two versions of the form "4.0.0"; 4.0.0 and 4.0.0 give 4,000,400.</summary>
    int Calculate(string engineVersion, string appVersion);
}
