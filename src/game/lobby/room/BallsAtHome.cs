using System.Numerics;
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Billiards;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// The balls on the lobby's table. Somebody unseen plays a soft shot from time to time, ever more seldom, so that the machine
/// may rest when nobody looks.
/// </summary>
public sealed class BallsAtHome(string zone) : Widget, IStarted, IFixedStepped
{
    const double FirstPause = 10, PauseGrowth = 6, LongestPause = 300;

    /// <summary>How steeply the eye looks down on the cloth, and where the lamp mirrors in a ball.</summary>
    static readonly (float Sin, float Cos) Tilt = MathF.SinCos(0.42f);
    static readonly SKPoint Lamp = new(0, -0.75f);

    readonly List<(PoolBall Ball, BallPainter Painter)> balls = [];
    readonly Dictionary<PoolBall, Quaternion> turns = [];
    PoolTable table = null!;
    Random random = null!;
    double pause = FirstPause, untilShot = FirstPause;
    bool isRolling;

    /// <summary>What shines back on the balls from below.</summary>
    public SKColor Cloth { get; set; } = TableDesigns.All[0].Cloth;

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    /// <summary>The cloth, with some room for the balls' shadows.</summary>
    public override SKRect Reach
    {
        get
        {
            const float room = 40, near = RoomPainter.Near + TableShape.Border;
            var corner = Vista.See(TableShape.Height / 2, 0, near);
            float end = Vista.See(0, 0, RoomPainter.Far).Y;
            return SKRect.Inflate(new SKRect(-corner.X, -corner.Y, corner.X, -end), room, room);
        }
    }

    void IStarted.OnStart()
    {
        random = Stage.Services.Random;
        LayOut();
    }

    void IFixedStepped.OnFixedStep()
    {
        if (isRolling) Roll();
        else if ((untilShot -= PoolTable.Step) <= 0) Shoot();
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        canvas.Translate(Width / 2, Height / 2);
        foreach (var (ball, painter) in balls)
        {
            if (ball.IsPocked()) continue;
            var (right, away) = PlaceOf(ball);
            float scale = Vista.ScaleAt(away), radius = TableShape.BallRadius * scale;
            var onCloth = Vista.See(right, 0, away);
            canvas.Save();
            canvas.Translate(onCloth.X, onCloth.Y);
            canvas.Scale(1, Vista.FlatnessAt(away));
            BallShadow.Draw(canvas, radius);
            canvas.Restore();

            var middle = Vista.See(right, TableShape.BallRadius, away);
            canvas.Save();
            canvas.Translate(middle.X, middle.Y);
            painter.Draw(canvas, radius, turns[ball], Lamp, alpha);
            canvas.Restore();
        }
    }

    protected override void Describe(Look look)
    {
        foreach (var (ball, painter) in balls)
        {
            look.Add(painter);
            look.Add(ball.Ball.pos.x);
            look.Add(ball.Ball.pos.y);
            look.Add(turns[ball]);
        }
    }

    protected override void OnDestroyed() => Forget();

    /// <summary>The rack lies at the far end.</summary>
    static (float Right, float Away) PlaceOf(PoolBall ball) => (
        (float)ball.Ball.pos.y - TableShape.Height / 2, RoomPainter.Near + TableShape.Border + (float)ball.Ball.pos.x);

    void LayOut()
    {
        Forget();
        table = PoolRules.LayOutTable(zone, random);
        foreach (var ball in table.Balls)
        {
            var skin = table.HasPockets ? BallSkin.Pool(ball.number) : BallSkin.Carambole(ball.number);
            balls.Add((ball, new BallPainter(skin, Cloth)));
            turns[ball] = BallPainter.AtRest(ball.number);
        }
        SortByDistance();
    }

    /// <summary>The nearer ones are drawn over those behind them.</summary>
    void SortByDistance() => balls.Sort(static (a, b) => b.Ball.Ball.pos.x.CompareTo(a.Ball.Ball.pos.x));

    void Forget()
    {
        foreach (var (_, painter) in balls) painter.Dispose();
        balls.Clear();
        turns.Clear();
    }

    /// <summary>The white ball goes for another one.</summary>
    void Shoot()
    {
        var cueBall = table.Balls[0].Ball;
        PoolBall[] others = [.. table.Balls.Where(ball => !ball.IsCueBall() && !ball.IsPocked())];
        if (table.Balls[0].IsPocked() || others.Length < 2)
        {
            LayOut();
            untilShot = FirstPause;
            return;
        }
        var target = others[random.Next(others.Length)].Ball;
        double angle = Math.Atan2(target.pos.y - cueBall.pos.y, target.pos.x - cueBall.pos.x);
        table.Shoot(0, angle + (random.NextDouble() - 0.5) * 0.05, 0.25 + 0.2 * random.NextDouble(), topSpin: 0.3);
        isRolling = true;
        pause = Math.Min(pause * PauseGrowth, LongestPause);
        untilShot = pause;
    }

    void Roll()
    {
        isRolling = !table.Engine.Update(PoolTable.Step, table.HasPockets);
        SortByDistance();
        foreach (var (ball, _) in balls)
        {
            float right = (float)ball.Ball.vel.y, away = (float)ball.Ball.vel.x;
            var axis = new Vector3(away, right * Tilt.Sin, right * Tilt.Cos);
            float speed = axis.Length();
            if (speed < 0.01f) continue;
            float angle = speed * (float)PoolTable.Step / TableShape.BallRadius;
            turns[ball] = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(axis / speed, angle) * turns[ball]);
        }
    }
}
