namespace Zorvanta.Game.Billiards;

/// <summary>How the player's hand moves the cue: with a mouse or on a touch screen.</summary>
public interface IStickState
{
    /// <summary>At every fixed step of the player's turn.</summary>
    void Update();

    /// <summary>In place of <see cref="Update"/> while he chooses the spin or talks.</summary>
    void Hold() { }

    void OnPressBoard();

    void OnReleaseBoard();

    /// <summary>Forgets a press, and where the mouse was: the turn is over or the player took the shot back.</summary>
    void Reset();
}
