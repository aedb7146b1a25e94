using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>The table of the match scene, and the shot that is being prepared at it.</summary>
public sealed class PoolBoardManager(
    PoolTable table, ISeats seats, StateMachine stateMachine, TurnManager turnManager, PlayerPresence presence,
    ActionProvider actionProvider)
    : PoolBoard(table, seats)
{
    /// <summary>The direction of the next shot.</summary>
    public Vec2 NextAim { get; } = new(1, 0);

    /// <summary>Where the cue strikes the ball, on the unit disc: x is side spin, y is top spin.</summary>
    public Vec2 NextSpin { get; } = new();

    /// <summary>The force of the next shot, 0 to 1.</summary>
    public double NextPower { get; private set; }

    /// <summary>
    /// Where another player seems to put the cue ball that he has in hand; none while nobody does. The table itself learns the
    /// place with his shot, exactly.
    /// </summary>
    public Vec2? CarriedCueBall { get; set; }

    /// <summary>Where the cue ball is seen.</summary>
    public Vec2 ShownCueBall => CarriedCueBall ?? GetCueBall().Ball.pos;

    /// <summary>Somebody moves the cue ball that he has in hand.</summary>
    public bool IsCueBallCarried { get; private set; }

    /// <summary>A person at this device has the cue.</summary>
    public bool IsAiming => stateMachine.Is<ShotCommand>() && turnManager.IsHumanTurn && !presence.IsInDoubt;

    /// <summary>The cue is at the ball: somebody aims, or a shot is shown before the ball goes.</summary>
    public bool IsShotComing => stateMachine.Is<ShotCommand>() || stateMachine.Is<SimulateShotCommand>();

    public Signal SpinChanged { get; } = new();
    public Signal<double> PowerChanged { get; } = new();
    public Signal CueBallLifted { get; } = new();
    public Signal CueBallPutDown { get; } = new();

    public void SetNextAim(float degrees)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        NextAim.SetValues(cos, sin);
    }

    public void SetNextSpin(Vec2 spin)
    {
        spin.Clone(NextSpin);
        SpinChanged.Send();
    }

    public void SetNextPower(double power)
    {
        NextPower = power;
        PowerChanged.Send(power);
    }

    public void ResetNextShotValues()
    {
        NextAim.SetValues(1, 0);
        SetNextSpin(new Vec2());
        SetNextPower(0);
        IsCueBallCarried = false;
    }

    public void LiftCueBall()
    {
        IsCueBallCarried = true;
        CueBallLifted.Send();
    }

    public void PutDownCueBall()
    {
        IsCueBallCarried = false;
        CueBallPutDown.Send();
    }

    /// <summary>The player lets go of the cue: the prepared shot is played, if there is force in it.</summary>
    /// <param name="leastPower">Less is a shot taken back.</param>
    public void Shoot(double leastPower)
    {
        // A second release in the moment before the first shot is taken up is none.
        if (!IsAiming || actionProvider.CountPendingActions() > 0) return;
        if (NextPower > leastPower) ComunicateShot();
        else SetNextPower(0);
    }

    /// <summary>Plays the prepared shot, and sends it to the others.</summary>
    /// <param name="isByClock">Nobody has shot in time.</param>
    public void ComunicateShot(bool isByClock = false)
    {
        var cueBall = GetCueBall().Ball;
        actionProvider.AddAction(new ShotAction
        {
            x = NextAim.x,
            y = NextAim.y,
            force = NextPower,
            spinX = NextSpin.x,
            spinY = NextSpin.y,
            cueBallX = cueBall.pos.x,
            cueBallY = cueBall.pos.y,
            IsSimulateAction = isByClock,
        });
    }
}
