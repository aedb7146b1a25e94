using Zorvanta.Contract.Match;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>A player's turn: aiming, by a person or the computer, up to the moment when the cue strikes.</summary>
public sealed class ShotCommand(
    PoolBoardManager boardManager, ITableScene scene, ComputerPlayer computer, AimShow aimShow, TableTalk talk,
    MatchStatusHandle matchStatusHandle) : ActionCommand
{
    const int OfflineTurnTime = 864_000_000;
    const int StickDelay = 1;

    /// <summary>In milliseconds: how long the computer seems to think.</summary>
    const int ThinkingTime = 1000;

    protected override void Run()
    {
        // Nothing moves now, so a garbage collection disturbs less here than during the shot.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Optimized, blocking: false);
        boardManager.ResetNextShotValues();
        scene.Stick.Reset();
        scene.Stick.MoveToCue();
        Timer.SetTimeout(scene.Stick.Show, StickDelay);
        scene.ShotGuide.Show();

        var player = TurnManager.GetTurnPlayer()!;
        if (player.IsHuman())
        {
            scene.SpinButton.Show();
            scene.PowerBar.Show();
            if (boardManager.IsBreakShot || boardManager.IsFaultShot) scene.BallOnHand.Show();
        }
        if (boardManager.IsBreakShot) talk.Say(player, TransGame.Match.I_am_breaking);
        else if (boardManager.IsFaultShot) talk.Say(player, TransGame.Match.I_have_ball_in_hand);
    }

    protected override int TurnTime()
    {
        if (MatchManager.Match!.IsOffline()) return OfflineTurnTime;
        // After each consecutive timeout the player's turns get shorter, so that the opponent waits less.
        int timeouts = TurnManager.IsHumanTurn ? TurnTimeManager.CountConsecutiveTimeout() : 0;
        return timeouts switch
        {
            0 => 1000 * MatchRules.TurnTime,
            1 => 18_000,
            2 => 9_000,
            3 => 6_000,
            _ => 2_000,
        };
    }

    protected override void OnActionReponse(ActionBase action)
    {
        matchStatusHandle.ShotsAfterResync++;
        scene.BallOnHand.Hide();
        boardManager.HandleShotAction((ShotAction)action);
        if (TurnManager.IsHumanTurn) StateMachine.GoTo<PhysicStartCommand>();
        else StateMachine.GoTo<SimulateShotCommand>();
        scene.SpinButton.Hide();
        scene.PowerBar.Hide();
    }

    protected override void SimulateAction() => Think(Shoot);

    protected override void SimulateNpcAction()
    {
        if (matchStatusHandle.ShotsAfterResync == MatchStatusHandle.SHOT_AFTER_RESYNC_TO_SKIP_NPC_AIM) SimulateAction();
        else Think(ShowAim, showsAim: true);
    }

    protected override void TimeoutAction()
    {
        boardManager.SetNextPower(MatchRules.ClockForce);
        boardManager.ComunicateShot(isByClock: true);
    }

    protected override bool IsTimeoutAwareAction() => true;

    /// <summary>Searches for a shot, and continues when it is found and the thinking time has passed.</summary>
    void Think(Action<ShotAction> next, bool showsAim = false)
    {
        ShotAction? shot = null;
        bool isTimeOver = false;
        computer.GetAction(found =>
        {
            shot = found;
            GoOn();
        }, showsAim);
        Timer.SetTimeout(() =>
        {
            isTimeOver = true;
            GoOn();
        }, ThinkingTime);

        void GoOn()
        {
            if (shot != null && isTimeOver && IsRunning) next(shot);
        }
    }

    void ShowAim(ShotAction shot) =>
        aimShow.Play(shot, computer.GetAllActionScores(), () => IsRunning, () => Shoot(shot));

    void Shoot(ShotAction shot) => ActionProvider.AddSimulateAction(shot, TurnManager.GetTurnPlayer()!);
}
