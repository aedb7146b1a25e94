/*
 * Builds the aims for carambole: a pause at a random angle, one sweep to the first score, and a
 * pause there.
 */
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

public sealed class CaramboleBallHumanAimIA(Random random) : HumanAimIA(random)
{
    public override List<AimAction> CalculateAimSequence(
        IReadOnlyList<ActionScore> scores, bool isHandBallShot, bool isBreakShot)
    {
        var aims = new List<AimAction>();
        Hold(aims, DrawStartAim(), 2, 4);
        // Takes the first score as given, without sorting, so the list must not be empty. The
        // sweep has 10 to 19 steps.
        aims.AddRange(CreateActionSequenceByAction(scores[0], Random.Next(10, 20), isFinalShot: true));
        Hold(aims, aims[^1], 3, 5);
        return aims;
    }

    protected override int DrawOffset(ActionScore score, bool isFinalShot) => Random.Next(-20, 20);

    /// <summary>
    /// No hold with 2, 1 or 0 steps left, so the sweep ends exactly on the shot.
    /// </summary>
    protected override bool MayHold(int stepsLeft) => stepsLeft > 2;

    protected override bool HasHalfSteps(bool isFinalShot) => true;
}
