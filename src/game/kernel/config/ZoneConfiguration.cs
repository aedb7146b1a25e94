/*
 * Asks the config for the zone code at each read.
 */
namespace Zorvanta.Game.Kernel;

public sealed class ZoneConfiguration(ISFSConfig config) : IZoneConfiguration
{
    public string AppZone => config.ZoneName();
}
