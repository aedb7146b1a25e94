namespace Zorvanta.Game.Kernel;

/// <summary>
/// Provides services and views with the current game kind. Subsystems build their screens before any service exists, so they read
/// it from <see cref="GameSettings"/>.
/// </summary>
public interface IZoneConfiguration
{
    /// <summary>One of the codes of <see cref="Contract.GameZone"/>.</summary>
    string AppZone { get; }
}
