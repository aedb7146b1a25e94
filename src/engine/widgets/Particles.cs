using SkiaSharp;
using Zorvanta.Engine.Display;

namespace Zorvanta.Engine.Widgets;

/// <summary>
/// Many small particles that fly and fade: confetti, sparks, dust. They start again each time the object is shown.
/// </summary>
public sealed class Particles : Widget, IFrameUpdated
{
    readonly SKPaint paint = new() { IsAntialias = true };
    readonly Random random = new(7);
    Piece[] pieces = [];
    double lastShown = double.NegativeInfinity;

    public int Count { get; set; } = 60;

    /// <summary>How long a particle lives, in seconds.</summary>
    public float Life { get; set; } = 1.6f;

    /// <summary>The time over which the particles are sent out, in seconds; 0 for all at once.</summary>
    public float Spread { get; set; }

    /// <summary>Whether the animation ends after the last particle instead of repeating.</summary>
    public bool IsOnce { get; set; } = true;

    public float Speed { get; set; } = 420;

    /// <summary>The direction in degrees, counter-clockwise from the right, and how far particles deviate to each side.</summary>
    public float Direction { get; set; } = 90;
    public float Stray { get; set; } = 180;

    public float Gravity { get; set; } = 500;
    public float PieceSize { get; set; } = 9;
    public SKColor[] Colors { get; set; } = [SKColors.White];

    /// <summary>Whether the particles are round like coins instead of rectangular.</summary>
    public bool IsRound { get; set; }

    public bool IsRunning => pieces.Any(piece => piece.Age < Life);

    public void Restart()
    {
        pieces = new Piece[Count];
        for (int i = 0; i < pieces.Length; i++) pieces[i] = Send(-Spread * i / Math.Max(1, Count));
    }

    public void OnFrame(float seconds)
    {
        // If frames are missing, the object was hidden in between.
        if (Stage.Frame - lastShown > 1) Restart();
        lastShown = Stage.Frame;
        for (int i = 0; i < pieces.Length; i++)
        {
            ref var piece = ref pieces[i];
            piece.Age += seconds;
            if (piece.Age >= Life && !IsOnce) piece = Send(piece.Age - Life);
            if (piece.Age <= 0) continue;
            piece.SpeedY += Gravity * seconds;
            piece.X += piece.SpeedX * seconds;
            piece.Y += piece.SpeedY * seconds;
            piece.Turn += piece.TurnSpeed * seconds;
        }
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        foreach (var piece in pieces)
        {
            if (piece.Age <= 0 || piece.Age >= Life) continue;
            float left = 1 - piece.Age / Life;
            paint.Color = Colors[piece.Color].WithAlpha((byte)(Colors[piece.Color].Alpha * alpha * Math.Min(1, left * 2)));
            canvas.Save();
            canvas.Translate(piece.X, piece.Y);
            canvas.RotateDegrees(piece.Turn);
            // A tumbling piece of paper is seen from the front and from the edge in turn.
            float height = PieceSize * (0.15f + 0.6f * MathF.Abs(MathF.Sin(piece.Turn / 40)));
            if (IsRound) canvas.DrawOval(0, 0, PieceSize / 2, height / 2, paint);
            else canvas.DrawRect(-PieceSize / 2, -height / 2, PieceSize, height, paint);
            canvas.Restore();
        }
    }

    protected internal override void Describe(Look look)
    {
        bool isRunning = IsRunning;
        look.Add(isRunning);
        if (isRunning) look.Change();
    }

    Piece Send(float age)
    {
        float angle = (Direction + (random.NextSingle() * 2 - 1) * Stray) * MathF.PI / 180;
        float speed = Speed * (0.4f + 0.6f * random.NextSingle());
        return new Piece
        {
            Age = age,
            X = random.NextSingle() * Width,
            Y = random.NextSingle() * Height,
            SpeedX = MathF.Cos(angle) * speed,
            SpeedY = -MathF.Sin(angle) * speed,
            Turn = random.NextSingle() * 360,
            TurnSpeed = (random.NextSingle() * 2 - 1) * 400,
            Color = random.Next(Colors.Length),
        };
    }

    struct Piece
    {
        public float Age, X, Y, SpeedX, SpeedY, Turn, TurnSpeed;
        public int Color;
    }
}
