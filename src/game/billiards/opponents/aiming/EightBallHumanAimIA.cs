using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Aiming on a table with pockets. The cue also points at a shot or two that it doesn't take.</summary>
public sealed class EightBallHumanAimIA(Random random) : HumanAimIA(random)
{
    /// <summary>How many of the best shots are considered.</summary>
    const int KeptScores = 5;

    /// <summary>Aims during which the cue stands still while the cue ball is placed.</summary>
    const int HandBallAims = 11;

    public override List<AimAction> CalculateAimSequence(
        IReadOnlyList<ActionScore> scores, bool isHandBallShot, bool isBreakShot)
    {
        var kept = scores.OrderByDescending(score => score.Score).Take(KeptScores).ToList();
        List<AimAction> aims = [];
        if (kept.Any(score => score is { Type: ShotType.Pocket, Score: > 0 })) aims = LookAtPockets(kept, isHandBallShot);
        else if (kept.Any(score => score.Type == ShotType.Ball)) aims = LookAtBalls(kept, 1, Random.Next(3, 5));
        else if (kept.Any(score => score.Type == ShotType.Bounce)) aims = LookAtBalls(kept, 2, Random.Next(4, 8));
        if (isHandBallShot && !isBreakShot && aims.Count > 0) aims.InsertRange(0, Enumerable.Repeat(aims[0], HandBallAims));
        return aims;
    }

    protected override int DrawOffset(ActionScore score, bool isFinalShot) =>
        score.Type == ShotType.Ball ? 0 : isFinalShot ? Random.Next(-20, 20) : Random.Next(-5, 5);

    protected override bool MayHold(int stepsLeft) => true;

    protected override bool HasHalfSteps(bool isFinalShot) => isFinalShot;

    /// <summary>Points the cue at the second best pocket, then at the best.</summary>
    List<AimAction> LookAtPockets(List<ActionScore> kept, bool isHandBallShot)
    {
        var best = kept.Where(score => score is { Type: ShotType.Pocket, Score: > 0 }).Take(2).ToList();
        var shown = best.Take(isHandBallShot ? 1 : 2).Reverse().ToList();
        var aims = new List<AimAction>();
        foreach (var score in shown)
        {
            bool isFinalShot = score == shown[^1];
            int iterations = isFinalShot ? Random.Next(10, 18) : Random.Next(1, 6);
            aims.AddRange(CreateActionSequenceByAction(score, iterations, isFinalShot));
            Hold(aims, aims[^1], 1, 4);
        }
        if (!isHandBallShot) aims.InsertRange(0, LookAround(best.Count));
        return aims;
    }

    /// <summary>The aims before the cue turns to a shot. With only one possible shot they are fewer.</summary>
    List<AimAction> LookAround(int pockets)
    {
        var start = DrawStartAim();
        var aims = new List<AimAction>();
        if (pockets == 2 && Random.Next(5) == 4) Hold(aims, new AimAction(start.degAngle + Random.Next(-70, 70)), 3, 4);
        int pause = pockets == 1 ? Random.Next(4) : Random.Next(10) == 9 ? Random.Next(10, 12) : Random.Next(4, 8);
        aims.AddRange(Enumerable.Repeat(start, pause));
        return aims;
    }

    /// <summary>The aims when no ball can be potted: first at a pocket that is blocked, then at the shot.</summary>
    List<AimAction> LookAtBalls(List<ActionScore> kept, int longestPause, int iterations)
    {
        var aims = new List<AimAction>();
        Hold(aims, DrawStartAim(), 1, longestPause);
        var blocked = kept.Find(score => score is { Type: ShotType.Pocket, Score: 0 });
        aims.AddRange(CreateActionSequenceByAction(blocked, Random.Next(3, 5), isFinalShot: false));
        aims.AddRange(CreateActionSequenceByAction(kept[0], iterations, isFinalShot: false));
        return aims;
    }
}
