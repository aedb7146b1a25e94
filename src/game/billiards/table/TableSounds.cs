using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>What balls, cushions and pockets sound like at any force, never twice quite the same.</summary>
public sealed class TableSounds(IFXManager fxManager, Random random)
{
    /// <summary>
    /// The share of the loudness that is left when the force halves is 2 to this power. In proportion to the force, all but the
    /// hardest hits would be lost.
    /// </summary>
    const double Softening = 0.6;

    /// <summary>Only a break hits harder than this share of the hardest possible hit.</summary>
    const double FullForce = 0.35;

    /// <summary>How far a hit is higher or lower than the last, as a share.</summary>
    const float PitchSpread = 0.04f;

    /// <summary>The volume of the hardest hit: several fall together, and their sum may not be cut off.</summary>
    const float Loudest = 0.9f;

    static readonly string[] All =
    [
        FXTable.Ball_Hit_Ball_Soft, FXTable.Ball_Hit_Ball_Hard, FXTable.Breaking, FXTable.Pocketing_Ball, FXTable.Table_Rail,
    ];

    /// <summary>More sounds at once are noise.</summary>
    const int MaxSounds = 6;

    /// <summary>Silently, so that the first shot doesn't wait for its sounds.</summary>
    [PostConstruct]
    public void Prepare()
    {
        foreach (string sound in All) fxManager.Play(sound, 0);
    }

    /// <summary>
    /// The sounds of one physics step. A ball that falls into a pocket is heard when it is seen to fall.
    /// </summary>
    public void Play(IReadOnlyList<Collision> step, bool isBreakShot)
    {
        var collisions = step.Take(MaxSounds).ToList();
        if (isBreakShot && collisions.Count(collision => collision.isBallCollision()) == MaxSounds)
        {
            Break(collisions.Max(collision => collision.force));
            return;
        }
        foreach (var collision in collisions)
        {
            // Several at one moment are one sound to the ear, and shouldn't be louder than the hardest alone.
            double force = collision.force / collisions.Count;
            if (collision.isBallCollision()) HitBall(force);
            else if (collision.type is Collision.COLLISION_BORDER or Collision.COLLISION_SEGMENT) HitCushion(force);
        }
    }

    /// <param name="force">Of the hardest possible hit, from 0 to 1; so in all that follow.</param>
    public void HitBall(double force)
    {
        float pitch = VaryPitch(), volume = VolumeOf(force), hardness = (float)Math.Clamp(force / FullForce, 0, 1);
        fxManager.Play(FXTable.Ball_Hit_Ball_Soft, volume * (1 - hardness), pitch: pitch);
        fxManager.Play(FXTable.Ball_Hit_Ball_Hard, volume * hardness, pitch: pitch);
    }

    public void HitCushion(double force) => fxManager.Play(FXTable.Table_Rail, VolumeOf(force), pitch: VaryPitch());

    public void Break(double force) => fxManager.Play(FXTable.Breaking, VolumeOf(force), unique: true, pitch: VaryPitch());

    public void PocketBall() => fxManager.Play(FXTable.Pocketing_Ball, Loudest, pitch: VaryPitch());

    static float VolumeOf(double force) =>
        Loudest * (float)Math.Pow(Math.Clamp(force / FullForce, 0, 1), Softening);

    float VaryPitch() => 1 + PitchSpread * (2 * random.NextSingle() - 1);
}
