/*
 * Keeps one picture for each numbered ball and swaps it for picture 0 once that ball is pocketed.
 * Outside 9-ball Init hides the row and subscribes to nothing. Otherwise it redraws on collisions
 * too, so a ball can vanish while others still roll. RenderBalls reads the whole state from the
 * board, so a missed event is made good by the next.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>In 9-ball: the balls that are still on the table.</summary>
public sealed class BallPreview9BallView(IReadOnlyList<Sprite> ballsPreview) : View
{
    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;

    [Inject] public IPoolIdentifier PoolIdentifier { get; set; } = null!;
    [Inject] public StateMachine StateMachine { get; set; } = null!;
    [Inject] public PhysicEngineBridge PhysicBridge { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Object.IsActive = PoolIdentifier.Is9Ball;
        if (!PoolIdentifier.Is9Ball) return;
        Listen(StateMachine.Entered<ShotCommand>(), RenderBalls);
        Listen(PhysicBridge.Collided, RenderBalls);
        // A foul break brings all balls back.
        Listen(StateMachine.Entered<FaultCommand>(), RenderBalls);
        for (int i = 0; i < ballsPreview.Count; i++) ballsPreview[i].Name = TablePictures.Ball(i + 1);
    }

    void RenderBalls()
    {
        // Ball n uses index n - 1, so ball 9 is ballsPreview[8]. The sprites must therefore be
        // ordered by number. The cue ball has no place in the row.
        foreach (var ball in BoardManager.Balls)
            if (!ball.IsCueBall()) ballsPreview[ball.number - 1].Name = TablePictures.Ball(ball.IsPocked() ? 0 : ball.number);
    }
}
