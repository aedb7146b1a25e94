namespace Zorvanta.Game.Lobby;

/// <summary>The shape of the lamps over a room's table.</summary>
public enum LampShape
{
    Shades,
    Glass,
    Tube,
    Chandelier,
}
