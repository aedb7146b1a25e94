using SkiaSharp;

namespace Zorvanta.Game.Equipment;

/// <summary>
/// The paint on a ball: one colour, a stripe on white, a number, or the dots that show how a carambole ball turns.
/// </summary>
public sealed record BallSkin(SKColor Colour)
{
    static readonly uint[] PoolColours = [0xF4C20D, 0x1B4FB5, 0xD3202B, 0x6A2C91, 0xF0761F, 0x14804A, 0x8C2A22, 0x17171A];

    public static readonly BallSkin White = new(new SKColor(0xF7, 0xF3, 0xE8)) { Dots = new SKColor(0xC8, 0x2A, 0x2E) };
    public static readonly BallSkin Yellow = new(new SKColor(0xF6, 0xC1, 0x1C)) { Dots = new SKColor(0xB8, 0x22, 0x2A) };
    public static readonly BallSkin Red = new(new SKColor(0xC9, 0x1C, 0x26)) { Dots = new SKColor(0xF7, 0xE9, 0xD8) };

    /// <summary>The number on the ball, or 0 for none.</summary>
    public int Number { get; init; }

    public bool IsStriped { get; init; }
    public SKColor? Dots { get; init; }

    /// <summary>The ball with a number of the pool games; 0 is the cue ball.</summary>
    public static BallSkin Pool(int number) => number == 0
        ? White
        : new BallSkin(new SKColor(0xFF000000 | PoolColours[(number - 1) % 8])) { Number = number, IsStriped = number > 8 };

    /// <summary>A ball of the carambole table: the players' white and yellow, and the red one.</summary>
    public static BallSkin Carambole(int number) => number switch { 0 => White, 1 => Yellow, _ => Red };
}
