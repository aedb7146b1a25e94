/*
 * Puts a turning mark on the ball to strike when the shot state is entered in the human's turn.
 * Show fades it in and sets a timer, which fades it out and ends in Deactivate. Outside 9-ball,
 * Init stops after deactivating the mark.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>In 9-ball: points out the ball that must be struck first.</summary>
public sealed class TargetBallView : View
{
    const float FadeTime = 0.3f, TurnTime = 0.7f;
    const int ShowTime = 2300;

    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;
    [Inject] public PoolBoardTransformer Transformer { get; set; } = null!;
    [Inject] public IPoolIdentifier PoolIdentifier { get; set; } = null!;
    [Inject] public StateMachine StateMachine { get; set; } = null!;
    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Deactivate();
        if (!PoolIdentifier.Is9Ball) return;
        Listen(StateMachine.Entered<ShotCommand>(), () =>
        {
            if (TurnManager.IsHumanTurn) Show();
        });
    }

    void Show()
    {
        // Relies on Balls being in ascending order, and First throws if no object ball is left.
        var lowest = BoardManager.Balls.First(ball => !ball.IsCueBall() && !ball.IsPocked());
        var place = Transformer.TransformToView(lowest.Ball.pos);
        (Object.X, Object.Y) = ((float)place.x, (float)place.y);
        Object.IsActive = true;
        Object.Alpha = 0;
        Object.FadeTo(1, FadeTime);
        // 360 and 0 degrees look the same, so the loop restarts without a visible jump.
        Object.Rotation = 360;
        Object.RotateTo(0, TurnTime).Loop = true;
        Timer.SetTimeout(() => Object.FadeTo(0, FadeTime).Finished = Deactivate, ShowTime);
    }

    void Deactivate()
    {
        // The rotation loops and has no end of its own.
        Object.StopTween(TweenKind.Rotation);
        Object.IsActive = false;
    }
}
