using System.Numerics;
using SkiaSharp;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Match;
using Zorvanta.Physics;

namespace Zorvanta.Game.Billiards;

/// <summary>One ball of the table on the screen.</summary>
public sealed class BallView(int index, BallWidget sphere, DisplayObject underShadow) : View
{
    const float DegreesToRadians = MathF.PI / 180;

    /// <summary>The offset of a ball's shadow when the lamp is as far away as it is high.</summary>
    const float ShadowLean = 8;

    /// <summary>The lamp's height over the cloth, and how far it hangs beyond the table's middle line, in centimetres.</summary>
    const float LampHeight = 150, LampOffset = 90;

    readonly Vec2 viewPosition = new();
    bool isUnderLayer;

    [Inject] public PoolBoardTransformer Transformer { get; set; } = null!;
    [Inject] public PhysicEngineBridge PhysicBridge { get; set; } = null!;
    [Inject] public TableSounds Sounds { get; set; } = null!;
    [Inject] public IPoolIdentifier PoolIdentifier { get; set; } = null!;
    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;
    [Inject] public PoolTableConfig Config { get; set; } = null!;
    [Inject] public ActiveDesigns Designs { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    [Inject] public ActionProvider ActionProvider { get; set; } = null!;
    [Inject] public MatchStatusManager MatchStatus { get; set; } = null!;
    [Inject] public StateMachine StateMachine { get; set; } = null!;

    /// <summary>Null when the game kind has fewer balls.</summary>
    public PoolBall? PoolBall { get; private set; }

    [PostConstruct]
    public void Init()
    {
        PoolBall = BoardManager.Balls.ElementAtOrDefault(index);
        Object.IsActive = PoolBall != null;
        if (PoolBall == null) return;
        var skin = PoolIdentifier.IsCarambole ? BallSkin.Carambole(PoolBall.number) : BallSkin.Pool(PoolBall.number);
        sphere.Dress(skin, Designs.Table.Cloth);
        ResetRotation();
        Listen(MatchStatus.Restored, () =>
        {
            if (ActionProvider.LastActionIdOnBuffer() != 0) RandomRotation();
        });
        Listen(StateMachine.Entered<FaultCommand>(), () =>
        {
            if (BoardManager.IsBreakShot) ResetRotation();
        });
    }

    public void FixedUpdateMe()
    {
        if (PoolBall == null) return;
        var ball = PoolBall.Ball;
        var place = PoolBall == BoardManager.GetCueBall() ? BoardManager.ShownCueBall : ball.pos;
        Transformer.TransformToView(place, viewPosition);
        (Object.X, Object.Y) = ((float)viewPosition.x, (float)viewPosition.y);
        HandleLayers(ball);

        float x = (float)place.x - Config.tableWidth / 2, y = (float)place.y - Config.tableHeight / 2;
        var lamp = new SKPoint(-x / LampHeight, (y - LampOffset) / LampHeight);
        sphere.TowardsLamp = lamp;
        (underShadow.X, underShadow.Y) = (-lamp.X * ShadowLean, lamp.Y * ShadowLean);

        if (PhysicBridge.IsRunning) Roll(ball);
    }

    void ResetRotation() => sphere.Orientation = BallPainter.AtRest(PoolBall?.number ?? 0);

    void RandomRotation() =>
        sphere.Orientation = Quaternion.CreateFromYawPitchRoll(RandomAngle(), RandomAngle(), RandomAngle());

    void HandleLayers(Ball ball)
    {
        bool isUnder = ball.HasLayer(0);
        if (isUnder == isUnderLayer) return;
        isUnderLayer = isUnder;
        sphere.IsUnderTable = isUnder;
        Object.Depth = isUnder ? TableDepths.UnderTable : TableDepths.Balls;
        underShadow.IsActive = !isUnder;
        if (isUnder && PhysicBridge.IsRunning) Sounds.PocketBall();
    }

    /// <summary>
    /// Turns the sphere as the ball turned in this step. Its pattern is drawn with y downwards, hence the signs.
    /// </summary>
    void Roll(Ball ball)
    {
        var turn = new Vector3(
            (float)(ball.spin.x * Stage.FixedStep), (float)(ball.spin.y * Stage.FixedStep),
            -(float)ball.viewRotation * DegreesToRadians);
        float angle = turn.Length();
        if (angle < 1e-5f) return;
        sphere.Orientation = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(turn / angle, angle) * sphere.Orientation);
    }

    float RandomAngle() => Random.NextSingle() * 2 * MathF.PI;
}
