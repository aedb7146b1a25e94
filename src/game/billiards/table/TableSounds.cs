using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Plays the sounds of balls, cushions and pockets, each time at a slightly different pitch. The volume of balls and cushions is
/// proportional to the force.
/// </summary>
public sealed class TableSounds(IFXManager fxManager, Random random)
{
    const float BallVolume = 0.5f, CushionVolume = 0.8f, BreakVolume = 0.4f, PocketVolume = 0.15f;

    /// <summary>How far the pitch varies up and down, as a share.</summary>
    const float PitchSpread = 0.04f;

    /// <summary>The most sounds played at once. More would be noise.</summary>
    const int MaxSounds = 6;

    static readonly string[] All = [FXTable.Ball_Hit_Ball_Soft, FXTable.Breaking, FXTable.Pocketing_Ball, FXTable.Table_Rail];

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
            Break();
            return;
        }
        foreach (var collision in collisions)
        {
            if (collision.isBallCollision()) HitBall(collision.force);
            else if (collision.type is Collision.COLLISION_BORDER or Collision.COLLISION_SEGMENT) HitCushion(collision.force);
        }
    }

    /// <param name="force">A share of the hardest possible hit, from 0 to 1.</param>
    public void HitBall(double force) => Play(FXTable.Ball_Hit_Ball_Soft, (float)force * BallVolume);

    /// <inheritdoc cref="HitBall"/>
    public void HitCushion(double force) => Play(FXTable.Table_Rail, (float)force * CushionVolume);

    public void Break() => Play(FXTable.Breaking, BreakVolume, unique: true);

    public void PocketBall() => Play(FXTable.Pocketing_Ball, PocketVolume, unique: true);

    void Play(string sound, float volume, bool unique = false) =>
        fxManager.Play(sound, volume, unique, pitch: 1 + PitchSpread * (2 * random.NextSingle() - 1));
}
