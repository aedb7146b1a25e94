namespace Zorvanta.Game.Kernel;

public interface IZoneConfiguration
{
    /// <summary>The zone code of this build.</summary>
    string AppZone { get; }
}
