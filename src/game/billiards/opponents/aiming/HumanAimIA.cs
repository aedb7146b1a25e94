using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Turns the cue of a computer opponent like a person does: it sweeps towards a shot, hesitates, overshoots a little and settles.
/// This is only for show, as the shot is already chosen.
/// </summary>
public abstract class HumanAimIA(Random random)
{
    /// <summary>Within this many degrees of the shot the cue may jump to its other side.</summary>
    const double Slip = 8;

    protected Random Random => random;

    /// <summary>Returns the aims to show, one after the other. A repeated aim holds the cue still.</summary>
    public abstract List<AimAction> CalculateAimSequence(
        IReadOnlyList<ActionScore> scores, bool isHandBallShot, bool isBreakShot);

    /// <summary>Returns the aims that lead the cue to one shot.</summary>
    /// <param name="isFinalShot">
    /// Whether this is the shot to play. The cue then starts further away and settles more carefully.
    /// </param>
    protected List<AimAction> CreateActionSequenceByAction(ActionScore? score, int iterations, bool isFinalShot)
    {
        var aims = new List<AimAction>();
        if (score == null) return aims;
        double target = AngleOf(score.Action);
        double step = (double)DrawOffset(score, isFinalShot) / iterations;
        for (int left = iterations - 1; left >= 0; left--)
        {
            bool holds = random.Next(3) == 2 && aims.Count > 0 && MayHold(left);
            bool slips = isFinalShot && random.Next(2) == 1;
            aims.Add(holds ? aims[^1] : AimBeside(step * left));
            if (left is 1 or 2 && !holds && HasHalfSteps(isFinalShot)) aims.Add(AimBeside(step * (left - 0.5)));

            AimAction AimBeside(double offset) => new(target + (slips && Math.Abs(offset) <= Slip ? -offset : offset));
        }
        return aims;
    }

    /// <summary>Returns how many degrees beside the shot the cue starts.</summary>
    protected abstract int DrawOffset(ActionScore score, bool isFinalShot);

    /// <summary>Whether the cue may pause with this many steps left.</summary>
    protected abstract bool MayHold(int stepsLeft);

    /// <summary>Whether the last steps are finer.</summary>
    protected abstract bool HasHalfSteps(bool isFinalShot);

    protected AimAction DrawStartAim() => new(random.Next(360));

    /// <summary>Repeats an aim. The number is drawn anew before each copy, so the larger ones are rare.</summary>
    protected void Hold(List<AimAction> aims, AimAction aim, int min, int max)
    {
        for (int copies = 0; copies < random.Next(min, max + 1); copies++) aims.Add(aim);
    }

    static double AngleOf(ShotAction shot) => new Vec2(shot.x, shot.y).DegAngle();
}
