namespace Zorvanta.Game.Billiards;

/// <summary>How the player moves the cue: with a mouse or on a touch screen.</summary>
public interface IStickState
{
    /// <summary>Called at every fixed step of the player's turn.</summary>
    void Update();

    /// <summary>Called in place of <see cref="Update"/> while the player chooses the spin or chats.</summary>
    void Hold() { }

    void OnPressBoard();

    void OnReleaseBoard();

    /// <summary>
    /// Cancels a press and forgets where the mouse was, because the turn is over or the player cancelled the shot.
    /// </summary>
    void Reset();
}
