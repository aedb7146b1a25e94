using System.Numerics;
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Lobby;

/// <summary>
/// The balls on the lobby's table. From time to time, a soft shot is played by itself. The pauses become longer, to save power
/// while the player does nothing.
/// </summary>
public sealed class BallsAtHome(string zone) : Widget, IStarted, IFixedStepped
{
    const double FirstPause = 10, PauseGrowth = 6, LongestPause = 300;

    /// <summary>The angle at which the table is seen from above, and the place of the lamp's reflection on a ball.</summary>
    static readonly (float Sin, float Cos) Tilt = MathF.SinCos(0.42f);
    static readonly SKPoint Lamp = new(0, -0.75f);

    readonly SKPaint paint = new();
    readonly List<ShownBall> balls = [];
    PoolTable table = null!;
    Random random = null!;
    double pause = FirstPause, untilShot = FirstPause;
    bool isRolling;

    /// <summary>The colour of the cloth, which is reflected on the balls from below.</summary>
    public SKColor Cloth { get; set; } = TableDesigns.All[0].Cloth;

    public override float Width => Stage.Screen.UnitWidth;
    public override float Height => Stage.Screen.UnitHeight;

    public override SKRect Reach
    {
        get
        {
            var all = balls.Count > 0 ? balls[0].Box : default;
            foreach (var shown in balls) all = SKRect.Union(all, shown.Box);
            return new(all.Left, -all.Bottom, all.Right, -all.Top);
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
        var shadow = Stage.Atlases.Find(TablePictures.Atlas, TablePictures.BallShadow);
        paint.Color = SKColors.Black.Fade(alpha);
        canvas.Translate(Width / 2, Height / 2);
        foreach (var shown in balls)
        {
            if (canvas.QuickReject(shown.Box)) continue;
            var (right, away) = shown.Place;
            float scale = Vista.ScaleAt(away), radius = TableShape.BallRadius * scale;
            var onCloth = Vista.See(right, 0, away);
            canvas.Save();
            canvas.Translate(onCloth.X, onCloth.Y);
            canvas.Scale(1, Vista.FlatnessAt(away));
            float reach = radius * TableMarks.ShadowSize;
            shadow?.Draw(canvas, new(-reach, -reach, reach, reach), paint);
            canvas.Restore();

            var middle = Vista.See(right, TableShape.BallRadius, away);
            canvas.Save();
            canvas.Translate(middle.X, middle.Y);
            shown.Painter.Draw(canvas, radius, shown.Turn, Lamp, alpha);
            canvas.Restore();
        }
    }

    protected override void Describe(Look look)
    {
        foreach (var shown in balls)
        {
            look.Add(shown.Painter);
            look.Add(shown.Place);
            look.Add(shown.Box.IsEmpty);
        }
    }

    protected override void OnDestroyed()
    {
        Forget();
        paint.Dispose();
    }

    /// <summary>Returns a ball's position in the room. The rack is at the far end of the table.</summary>
    static (float Right, float Away) PlaceOf(PoolBall ball) => (
        (float)ball.Ball.pos.y - TableShape.Height / 2, RoomPainter.Near + TableShape.Border + (float)ball.Ball.pos.x);

    /// <summary>Returns the area that a ball and its shadow cover on the screen, y down.</summary>
    static SKRect BoxOf(PoolBall ball)
    {
        if (ball.IsPocked()) return default;
        var (right, away) = PlaceOf(ball);
        var box = SKRect.Create(Vista.See(right, 0, away), default);
        float reach = 2 * TableShape.BallRadius * Vista.ScaleAt(away) + 2;
        return SKRect.Inflate(box, reach, reach);
    }

    void LayOut()
    {
        Forget();
        table = PoolRules.LayOutTable(zone, random);
        foreach (var ball in table.Balls)
        {
            var skin = table.HasPockets ? BallSkin.Pool(ball.number) : BallSkin.Carambole(ball.number);
            balls.Add(new(ball, new BallPainter(skin, Cloth)) { Rolled = BallPainter.AtRest(ball.number) });
        }
        foreach (var shown in balls) Follow(shown);
        SortByDistance();
    }

    /// <summary>Sorts the balls so that nearer ones are drawn over those behind them.</summary>
    void SortByDistance() => balls.Sort(static (a, b) => b.Ball.Ball.pos.x.CompareTo(a.Ball.Ball.pos.x));

    void Forget()
    {
        foreach (var shown in balls) shown.Painter.Dispose();
        balls.Clear();
    }

    /// <summary>Shoots the white ball at another one.</summary>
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
        foreach (var shown in balls)
        {
            Follow(shown);
            float right = (float)shown.Ball.Ball.vel.y, away = (float)shown.Ball.Ball.vel.x;
            var axis = new Vector3(away, right * Tilt.Sin, right * Tilt.Cos);
            float speed = axis.Length();
            if (speed < 0.01f) continue;
            float angle = speed * (float)PoolTable.Step / TableShape.BallRadius;
            shown.Rolled = Quaternion.Normalize(Quaternion.CreateFromAxisAngle(axis / speed, angle) * shown.Rolled);
        }
    }

    /// <summary>Draws the ball at its current position, once it has moved by a pixel.</summary>
    void Follow(ShownBall shown)
    {
        var box = BoxOf(shown.Ball);
        bool isNearby = SKPoint.Distance(box.Location, shown.Box.Location) < Stage.Screen.UnitsPerPixel;
        if (isNearby && box.IsEmpty == shown.Box.IsEmpty) return;
        (shown.Box, shown.Place, shown.Turn) = (box, PlaceOf(shown.Ball), shown.Rolled);
    }

    sealed class ShownBall(PoolBall ball, BallPainter painter)
    {
        public PoolBall Ball => ball;
        public BallPainter Painter => painter;

        /// <summary>The ball's current rotation.</summary>
        public Quaternion Rolled { get; set; }

        /// <summary>The position at which the ball was last drawn.</summary>
        public (float Right, float Away) Place { get; set; }
        /// <summary>The rotation with which the ball was last drawn.</summary>
        public Quaternion Turn { get; set; }

        /// <summary>The area that the ball and its shadow cover on the screen, y down.</summary>
        public SKRect Box { get; set; }
    }
}
