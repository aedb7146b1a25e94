namespace Zorvanta.Game.Slots;

enum SlotsState
{
    /// <summary>The server hasn't reported the player's status in this venue yet.</summary>
    Initializing,

    Ready,
    Spinning,

    /// <summary>Prizes or the bonus cards are being shown.</summary>
    Celebrating,
}
