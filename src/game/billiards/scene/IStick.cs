namespace Zorvanta.Game.Billiards;

/// <summary>The cue.</summary>
public interface IStick : IShotControl
{
    /// <summary>Turns the cue back to angle 0, and cancels a shot that the player has begun to draw.</summary>
    void Reset();

    /// <summary>Puts the cue to the ball that the turn player strikes.</summary>
    void MoveToCue();

    /// <summary>Draws the cue back, to show the shot of another player.</summary>
    /// <param name="power">From 0 to 1.</param>
    void DrawBack(float power);

    /// <summary>Strikes the ball and hides the cue. Calls <paramref name="touched"/> when the tip touches the ball.</summary>
    void Strike(Action touched);

    /// <summary>Turns the cue smoothly. The guide and the board's next aim follow it.</summary>
    void AnimateToAngle(double degrees);
}
