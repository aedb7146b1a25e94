using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows how a computer opponent places the cue ball and aims, before it shoots.</summary>
public sealed class AimShow(MyTimer timer, IOptionalActionHandle hand, HumanAimIA aimIA, PoolBoardManager boardManager)
{
    const int AimInterval = 500;

    /// <summary>The time between the last aim and the shot, in milliseconds. The cue needs half a second to turn.</summary>
    const int SettleTime = 550;

    /// <summary>
    /// The number of the aim at which the cue ball in hand is placed. Until then the opponent seems to study the table.
    /// </summary>
    const int MaxHandballAims = 6;

    /// <param name="isTurnRunning">Whether the turn is still running. If it isn't, the show ends without a shot.</param>
    public void Play(ShotAction shot, IReadOnlyList<ActionScore> scores, Func<bool> isTurnRunning, Action shoot)
    {
        bool isBreak = boardManager.IsBreakShot;
        bool placesBall = boardManager.IsFaultShot && !isBreak;
        var aims = aimIA.CalculateAimSequence(scores, boardManager.IsFaultShot, isBreak);
        int count = boardManager.IsFaultShot ? -1 : 0;
        int interval = 0;
        interval = timer.SetInterval(ShowNext, AimInterval);

        void ShowNext()
        {
            count++;
            if (!isTurnRunning())
            {
                timer.ClearInterval(interval);
            }
            else if (placesBall && count <= MaxHandballAims)
            {
                if (count == MaxHandballAims)
                    hand.Handle(new HandBallAction(shot.cueBallX, shot.cueBallY));
            }
            else if (count < aims.Count)
            {
                hand.Handle(aims[count]);
            }
            else
            {
                timer.ClearInterval(interval);
                if (aims.Count > 0)
                    hand.Handle(new AimAction(new Vec2(shot.x, shot.y).DegAngle()));
                timer.SetTimeout(() =>
                {
                    if (isTurnRunning()) shoot();
                }, SettleTime);
            }
        }
    }
}
