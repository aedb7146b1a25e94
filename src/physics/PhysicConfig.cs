namespace Zorvanta.Physics;

/// <summary>
/// How balls, cloth and cushions behave. Lengths in centimetres, times in seconds; "a step" is 1/60 s, and the
/// friction values are per step, so the step's length is part of the model.
/// </summary>
public class PhysicConfig
{
    /// <summary>A point at most this far from a segment counts as lying on it, in centimetres.</summary>
    public const double EPSILON = 1e-6;

    /// <summary>Speed a ball on the cloth loses in a step.</summary>
    public double friction = 0.27;

    /// <summary>Speed a ball under the table loses in a step.</summary>
    public double frictionUnderLayer = 5;

    /// <summary>How much the cloth changes the sliding of the contact point in a step.</summary>
    public double frictionSpin = 3.5;

    /// <summary>Side spin and drawn rotation lost in a step.</summary>
    public double frictionRotation = 0.06;

    /// <summary>The minimum time to a contact. Earlier contacts are delayed to it, so that every sub-step advances.</summary>
    public double timeResolution = 0.001;

    /// <summary>Speed towards a pocket's centre that a ball over it gains at each sub-step.</summary>
    public double holeAtraction = 10;

    /// <summary>A ball stops after a hit when it keeps no more than this share of both balls' speeds.</summary>
    public double minBallVelocityPostBallCollision = 0.035;

    /// <summary>A ball stops when both its speed and that of its surface are below this value.</summary>
    public double minBallVelocity = 0.01;

    /// <summary>Speed of a full-power shot.</summary>
    public double maxRegularShotPower = 1000;

    /// <summary>Rolling spin of a full shot.</summary>
    public double maxRegularSpinPower = 700;

    /// <summary>Side spin of a full shot.</summary>
    public double maxRegularRotationPower = 100;

    /// <summary>Share of speed and spin left after balls meet.</summary>
    public double ballToBallAttenuation = 0.98;

    /// <summary>The greatest share of its speed that a ball keeps at a cushion.</summary>
    public double lineMinAttenuation = 0.9;

    /// <summary>Loss along a cushion, growing with the speed of the impact.</summary>
    public double lineNormalAttenuation = 0.3;

    /// <summary>Loss in every direction at a cushion, growing with the speed of the impact.</summary>
    public double lineGlobalAttenuation = 0.25;

    /// <summary>As <see cref="lineNormalAttenuation"/>, for pocket cushions and the ends of cushions.</summary>
    public double borderNormalAttenuation = 0.4;

    /// <summary>As <see cref="lineGlobalAttenuation"/>, for pocket cushions and the ends of cushions.</summary>
    public double borderGlobalAttenuation = 0.7;
}
