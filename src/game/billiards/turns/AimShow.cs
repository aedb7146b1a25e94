using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>Shows how a computer opponent places the cue ball and aims, before it shoots.</summary>
public sealed class AimShow(MyTimer timer, IOptionalActionHandle hand, HumanAimIA aimIA, PoolBoardManager boardManager)
{
    const int AimInterval = 500;

    /// <summary>The cue needs half a second to its last aim.</summary>
    const int SettleTime = 550;

    /// <summary>The aim at which a cue ball in hand is put down; before it the opponent looks at the table.</summary>
    const int MaxHandballAims = 6;

    /// <param name="isTurnRunning">The show ends without a shot when the match does.</param>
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
