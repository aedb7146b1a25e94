namespace Zorvanta.Game.Billiards;

/// <summary>The cue.</summary>
public interface IStick : IShotControl
{
    /// <summary>Forgets the last shot: the cue lies straight, and in nobody's hand.</summary>
    void Reset();

    /// <summary>Puts the cue to the ball that the turn player strikes.</summary>
    void MoveToCue();

    /// <summary>Draws the cue back for a shot of somebody else.</summary>
    /// <param name="power">From 0 to 1.</param>
    void DrawBack(float power);

    /// <summary>Strikes the ball and goes; tells when the tip touches it.</summary>
    void Strike(Action touched);

    /// <summary>Turns the cue as a hand would; the guide and the board's next aim follow it.</summary>
    void AnimateToAngle(double degrees);
}
