namespace Zorvanta.Game.Kernel;

/// <summary>
/// Which game is played, for every service and view. Subsystems, which build their screens before there are services, have it
/// from <see cref="GameSettings"/>.
/// </summary>
public interface IZoneConfiguration
{
    /// <summary>One of the codes of <see cref="Contract.GameZone"/>.</summary>
    string AppZone { get; }
}
