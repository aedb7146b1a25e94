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
    /// Where the cue ball is shown while another player moves it in hand; null otherwise. The table gets the exact place with
    /// that player's shot.
    /// </summary>
    public Vec2? CarriedCueBall { get; set; }

    /// <summary>Where the cue ball is shown.</summary>
    public Vec2 ShownCueBall => CarriedCueBall ?? GetCueBall().Ball.pos;

    /// <summary>Whether a player is moving the cue ball in hand.</summary>
    public bool IsCueBallCarried { get; private set; }

    /// <summary>Whether a person at this computer can aim and shoot now.</summary>
    public bool IsAiming => stateMachine.Is<ShotCommand>() && turnManager.IsHumanTurn && !presence.IsInDoubt;

    /// <summary>Whether a player is aiming, or a shot is being shown before the ball moves.</summary>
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

    /// <summary>Plays the prepared shot when the player lets go of the cue.</summary>
    /// <param name="leastPower">With this power or less the shot is cancelled.</param>
    public void Shoot(double leastPower)
    {
        // Ignores a second release while the first shot is still waiting to be played.
        if (!IsAiming || actionProvider.CountPendingActions() > 0) return;
        if (NextPower > leastPower) ComunicateShot();
        else SetNextPower(0);
    }

    /// <summary>Plays the prepared shot, and sends it to the other clients.</summary>
    /// <param name="isByClock">Whether the shot is played because the player's time has run out.</param>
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
