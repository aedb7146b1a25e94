namespace Zorvanta.Game.Lobby;

/// <summary>What hangs over the table of a room.</summary>
public enum LampShape
{
    Shades,
    Glass,
    Tube,
    Chandelier,
}
