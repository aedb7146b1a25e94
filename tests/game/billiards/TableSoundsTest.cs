/*
 * Plays lists of collisions through TableSounds and compares the names and volumes of the sounds
 * in order. Hit builds the collisions, and Hear collects what the SoundLog reports.
 */
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Tests.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class TableSoundsTest
{
    static readonly Collision[] Rack = [.. Enumerable.Repeat(Hit(Collision.COLLISION_BALL, 0.3), 10)];

    /// <summary>
    /// Ball hits sound at half their force (0.2 gives 0.1) and cushion hits at 0.8 of it (0.5 gives
    /// 0.4). Holes and surfaces add no sound.
    /// </summary>
    [Fact]
    public void TheVolumeOfAHitIsProportionalToItsForce() => Assert.Equal(
        [(FXTable.Ball_Hit_Ball_Soft, 0.1f), (FXTable.Table_Rail, 0.4f), (FXTable.Table_Rail, 0.2f)],
        Hear([
            Hit(Collision.COLLISION_BALL, 0.2), Hit(Collision.COLLISION_SEGMENT, 0.5), Hit(Collision.COLLISION_BORDER, 0.25),
            Hit(Collision.COLLISION_HOLE, 1), Hit(Collision.COLLISION_SURFACE, 1),
        ]));

    [Fact]
    public void ABreakIsOneSoundAndNoStepHasMoreThanSix()
    {
        Assert.Equal([(FXTable.Breaking, 0.4f)], Hear(Rack, isBreakShot: true));
        Assert.Equal(Enumerable.Repeat((FXTable.Ball_Hit_Ball_Soft, 0.15f), 6), Hear(Rack));
        // Five hits are too few for the single break sound, so they are heard one by one.
        Assert.Equal(5, Hear(Rack[..5], isBreakShot: true).Count);
    }

    static List<(string Name, float Volume)> Hear(Collision[] step, bool isBreakShot = false)
    {
        var heard = new List<(string, float)>();
        new TableSounds(new SoundLog((name, volume) => heard.Add((name, volume))), new Random(1)).Play(step, isBreakShot);
        return heard;
    }

    static Collision Hit(string type, double force) =>
        new() { type = type, subject = new Ball(), subjectColl = new Ball(), force = force };
}
