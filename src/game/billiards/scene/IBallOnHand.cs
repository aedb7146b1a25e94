namespace Zorvanta.Game.Billiards;

/// <summary>The hand that moves the cue ball after a fault.</summary>
public interface IBallOnHand : IShotControl
{
    /// <summary>Carries the cue ball to a point of the table, in centimetres.</summary>
    void AnimateToCue(double x, double y);
}
