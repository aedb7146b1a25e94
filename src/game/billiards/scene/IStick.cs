namespace Zorvanta.Game.Billiards;

/// <summary>The cue.</summary>
public interface IStick : IShotControl
{
    /// <summary>Puts the cue to the ball that the turn player strikes.</summary>
    void MoveToCue();

    /// <summary>Strikes the ball and goes; tells when the tip touches it.</summary>
    void Strike(Action touched);

    /// <summary>Turns the cue as a hand would; the guide and the board's next aim follow it.</summary>
    void AnimateToAngle(double degrees);
}
