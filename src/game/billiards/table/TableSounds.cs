using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>Plays the sounds of balls, cushions and pockets by their force, each time at a slightly different pitch.</summary>
public sealed class TableSounds(IFXManager fxManager, Random random)
{
    /// <summary>
    /// The volume grows with the force to this power. In direct proportion, all but the hardest hits would be too quiet.
    /// </summary>
    const double Softening = 0.6;

    /// <summary>Only a break hits harder than this share of the hardest possible hit.</summary>
    const double FullForce = 0.35;

    /// <summary>How far the pitch varies up and down, as a share.</summary>
    const float PitchSpread = 0.04f;

    /// <summary>The volume of the hardest hit. It is below 1 because simultaneous sounds add up and would be clipped.</summary>
    const float Loudest = 0.9f;

    static readonly string[] All =
    [
        FXTable.Ball_Hit_Ball_Soft, FXTable.Ball_Hit_Ball_Hard, FXTable.Breaking, FXTable.Pocketing_Ball, FXTable.Table_Rail,
    ];

    /// <summary>The most sounds played at once. More would be noise.</summary>
    const int MaxSounds = 6;

    /// <summary>Plays all sounds silently once, so that the first shot doesn't wait for them to load.</summary>
    [PostConstruct]
    public void Prepare()
    {
        foreach (string sound in All) fxManager.Play(sound, 0);
    }

    /// <summary>
    /// Plays the sounds of one physics step. Potted balls are left out: they sound when they are shown falling.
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
            // Hits at the same moment are heard as one sound, which shouldn't be louder than the hardest of them.
            double force = collision.force / collisions.Count;
            if (collision.isBallCollision()) HitBall(force);
            else if (collision.type is Collision.COLLISION_BORDER or Collision.COLLISION_SEGMENT) HitCushion(force);
        }
    }

    /// <param name="force">A share of the hardest possible hit, from 0 to 1. The same for the methods below.</param>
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
