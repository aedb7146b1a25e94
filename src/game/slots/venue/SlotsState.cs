namespace Zorvanta.Game.Slots;

enum SlotsState
{
    /// <summary>The server hasn't told yet what the player has here.</summary>
    Initializing,

    Ready,
    Spinning,

    /// <summary>A banner or the bonus cards have the player's attention.</summary>
    Celebrating,
}
