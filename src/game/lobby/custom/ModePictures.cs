/*
 * Draws a small table for each of two modes, with the path of the player's ball as a dashed line.
 * AddTo registers a drawing function under the name that Of returns, so both sides of a lookup
 * have to use Of. The order of the points in a path carries meaning: start, red ball, cushions,
 * yellow ball.
 */
using SkiaSharp;
using Zorvanta.Engine.Resources;
using Zorvanta.Rules;
using static Zorvanta.Game.Ui.Shade;

namespace Zorvanta.Game.Lobby;

/// <summary>Small drawings that show what scores in a game mode.</summary>
public static class ModePictures
{
    public const string Atlas = "modes";

    const float Width = 368, Height = 200, Rail = 14, BallRadius = 9;

    /// <summary>
    /// Second point of each path and also the place where Paint draws the red ball, so that the
    /// line meets the ball.
    /// </summary>
    static readonly SKPoint Red = new(268, 128);

    public static string Of(string mode) => "ico-" + mode.ToLowerInvariant();

    public static void AddTo(Atlas atlas)
    {
        // The way of the player's ball: to the red one, by the cushions, and to the yellow one.
        Add(PoolRules.FrenchMode, new(132, 148), Red, new(354, 88), new(214, Rail), new(Rail, 104), new(76, 128));
        // One cushion here, at (224, 14) on the upper rail. The path above touches three: right at
        // x = 354, which is 368 - 14, then upper and left.
        Add(PoolRules.CaramboleMode, new(84, 144), Red, new(224, Rail), new(172, 62));

        void Add(string mode, params SKPoint[] way) =>
            atlas.Add(Of(mode), () => new Picture(Width, Height, canvas => Paint(canvas, way)));
    }

    static void Paint(SKCanvas canvas, SKPoint[] way)
    {
        var table = new SKRect(0, 0, Width, Height);
        using var wood = Fill(Linear(new(0, 0), new(0, Height), (0, Hex(0x8A5632)), (1, Hex(0x4A2A18))));
        canvas.DrawRoundRect(table, 12, 12, wood);
        // A negative inflation shrinks the rectangle on all sides, here from 368 x 200 to 340 x
        // 172, and leaves the wood visible as a rail.
        table.Inflate(-Rail, -Rail);
        using var cloth = Fill(Radial(new(Width / 2, Height / 2), Width * 0.6f, (0, Hex(0x2E9A66)), (1, Hex(0x155C3C))));
        canvas.DrawRect(table, cloth);

        using var line = Stroke(Hex(0xF7F0E0), 2.6f);
        line.PathEffect = SKPathEffect.CreateDash([9, 6], 0);
        line.StrokeJoin = SKStrokeJoin.Round;
        var path = new SKPathBuilder();
        path.MoveTo(way[0]);
        foreach (var point in way[1..]) path.LineTo(point);
        canvas.DrawPath(path, line);
        using var hit = Fill(Hex(0xF6D58A));
        // Skips the start and the red ball at the front and the yellow ball at the end. Six points
        // thus give three marks, and four points give one.
        foreach (var cushion in way[2..^1]) canvas.DrawCircle(cushion, 6.5f, hit);

        // The balls come after the line and so cover its ends and its bend at the red ball.
        PaintBall(canvas, way[0], Hex(0xF7F0E0));
        PaintBall(canvas, Red, Hex(0xD9503F));
        PaintBall(canvas, way[^1], Hex(0xF3C649));
    }

    static void PaintBall(SKCanvas canvas, SKPoint place, SKColor colour)
    {
        // The shadow is drawn first, shifted to the lower right, while the ball's gradient is
        // centred to the upper left, as if lit from there.
        using var shadow = Fill(Black(0.4f)).Blurred(2);
        canvas.DrawCircle(place.X + 2, place.Y + 3, BallRadius, shadow);
        using var ball = Fill(Radial(new(place.X - 3, place.Y - 4), BallRadius * 1.6f, (0, colour.Lighter(0.5f)), (0.4f, colour),
            (1, colour.Darker(0.5f))));
        canvas.DrawCircle(place, BallRadius, ball);
    }
}
