using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Billiards;

/// <summary>
/// Shows the path of the cue ball to the first contact, and where the two balls go from there. The physics engine computes it
/// whenever the aim changes.
/// </summary>
public sealed class ShotGuideView(
    Sprite guideBall, Frame guideLine, Frame guideCueReaction, Frame guideBallReaction)
    : View, IShotControl
{
    /// <summary>The length of the line for a ball that leaves the contact as fast as the cue ball arrived.</summary>
    const float StrokeLength = 45;

    /// <summary>A shorter line would look like a dot, and is hidden.</summary>
    const float MinStroke = 2;

    const int ShowDelay = 20;
    const int CushionsOfALegalShot = 3;

    // The last computed shot. It isn't computed again until something changes.
    readonly Vec2 shownAim = new(), shownFrom = new();

    readonly Vec2 viewPosition = new(), cuePos = new(), ballViewPos = new();
    readonly List<Collision> expected = [];
    int showing;
    bool active;

    [Inject] public TurnManager TurnManager { get; set; } = null!;
    [Inject] public PoolBoardManager BoardManager { get; set; } = null!;
    [Inject] public PoolBoardTransformer Transformer { get; set; } = null!;
    [Inject] public PoolTable Table { get; set; } = null!;
    [Inject] public ITurnAnalizer TurnAnalizer { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        Hide();
        Listen(BoardManager.CueBallLifted, Hide);
        Listen(BoardManager.CueBallPutDown, Show);
    }

    public void Show()
    {
        Timer.ClearTimeout(showing);
        showing = Timer.SetTimeout(() =>
        {
            // If the time runs out while the player moves the cue ball, the ball is put down only after the shot.
            if (!BoardManager.IsShotComing) return;
            active = Object.IsActive = true;
            shownAim.SetValues(0, 0);
            Object.Alpha = TurnManager.IsHumanTurn ? 1 : 0.5f;
            FixedUpdateMe();
        }, ShowDelay);
    }

    public void Hide()
    {
        Timer.ClearTimeout(showing);
        active = Object.IsActive = false;
    }

    public void FixedUpdateMe()
    {
        if (!active || !BoardManager.IsShotComing) return;
        var from = BoardManager.ShownCueBall;
        if (shownAim.Equals(BoardManager.NextAim) && shownFrom.Equals(from)) return;
        var contact = BoardManager.GetFirstCollision(BoardManager.GetCueBall(), BoardManager.NextAim, from);
        BoardManager.NextAim.Clone(shownAim);
        from.Clone(shownFrom);
        if (contact?.subject == null || !double.IsFinite(contact.time)) return;

        var (cueBall, other) = (contact.subject, contact.subjectColl);
        // When two balls collide, the physics may name the resting one first.
        if (contact.isBallCollision() && IsAtRest(cueBall)) (cueBall, other) = ((Ball)other, contact.subject);

        Transformer.TransformToView(cueBall.pos, viewPosition);
        Transformer.TransformToView(from, cuePos);
        (guideBall.Object.X, guideBall.Object.Y) = ((float)viewPosition.x, (float)viewPosition.y);
        var way = cuePos.Distance(viewPosition);
        float edge = TableMeasures.BallSize / 2;
        Draw(guideLine, cuePos, way, (float)way.Module() - edge, edge);

        bool isBall = contact.isBallCollision();
        guideBallReaction.Object.IsActive = guideCueReaction.Object.IsActive = isBall;
        if (isBall)
        {
            var struck = (Ball)other;
            Transformer.TransformToView(struck.pos, ballViewPos);
            DrawReaction(guideBallReaction, ballViewPos, struck.vel, edge);
            DrawReaction(guideCueReaction, viewPosition, cueBall.vel, edge);
        }
        guideBall.Name = isBall && IsFault(contact, other) ? TablePictures.GhostFault : TablePictures.GhostBall;
    }

    bool IsAtRest(Ball ball)
    {
        var cue = BoardManager.GetCueBall();
        return BoardManager.Balls.Any(resting => resting != cue && resting.Ball.pos.Equals(ball.pos));
    }

    /// <summary>Draws where a ball goes after the contact, at most up to the cushion.</summary>
    static void DrawReaction(Frame line, Vec2 from, Vec2 speed, float edge)
    {
        double length = speed.Module(), room = length == 0 ? 0 : Math.Min(
            Room(from.x, speed.x / length, TableMeasures.Width), Room(from.y, speed.y / length, TableMeasures.Height));
        Draw(line, from, speed, (float)Math.Min(edge + length * StrokeLength, room), edge);

        static double Room(double from, double direction, double size) =>
            direction == 0 ? double.PositiveInfinity : ((direction > 0 ? size : 0) - from) / direction;
    }

    /// <summary>Draws a line that begins and ends at these distances from a point.</summary>
    static void Draw(Frame line, Vec2 from, Vec2 direction, float to, float begin)
    {
        double length = direction.Module();
        line.Width = to - begin;
        line.Object.IsActive = length > 0 && line.Width >= MinStroke;
        if (!line.Object.IsActive) return;
        line.Object.X = (float)(from.x + direction.x / length * begin);
        line.Object.Y = (float)(from.y + direction.y / length * begin);
        line.Object.Rotation = MathF.Atan2((float)direction.y, (float)direction.x) * 180 / MathF.PI;
    }

    /// <summary>
    /// Whether this first contact alone is a foul. Assumes that enough balls reach a cushion and none is potted.
    /// </summary>
    bool IsFault(Collision contact, Body struck)
    {
        if (Table.Identifier.IsCarambole) return false;
        var ball = BoardManager.Balls.FirstOrDefault(candidate => candidate.Ball.pos.Equals(((DynamicBody)struck).pos));
        if (ball == null) return false;
        expected.Clear();
        expected.Add(Collision.CreateBallCollision(BoardManager.GetCueBall().Ball, ball.Ball, contact.time));
        int cushions = BoardManager.IsBreakShot ? CushionsOfALegalShot + 1 : CushionsOfALegalShot;
        var (other, cushion) = (BoardManager.Balls[1].Ball, BoardManager.Cushions[0].Segment);
        for (int i = 0; i < cushions; i++) expected.Add(Collision.CreateSegmentCollision(other, cushion, contact.time));
        return TurnAnalizer.AnalizeTurn(expected) is TurnFault;
    }
}
