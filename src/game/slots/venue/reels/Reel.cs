using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Tweens;

namespace Zorvanta.Game.Slots;

/// <summary>
/// A strip of symbols that turns behind its window. It jerks back, accelerates, takes in the symbols that the server drew, slows
/// down, and bounces when it stops. It moves in steps of 1/60 s.
/// </summary>
/// <param name="draw">Returns a random symbol to fill the strip.</param>
public sealed class Reel(Func<SlotsSymbol> draw)
{
    public const int Rows = 3;

    /// <summary>The distance between two symbols, in UI units.</summary>
    public const float RowHeight = 150;

    const float TopSpeed = 43, Acceleration = 1.5f, LandingSpeed = 10, Braking = 0.75f;
    const float Jerk = 25, Bounce = 20;
    const int SwingSteps = 12;

    readonly SlotsSymbol[] symbols = [.. Enumerable.Range(0, Rows + 2).Select(_ => draw())];
    float speed;
    int steps, taken;

    /// <summary>The symbols from the top. The first and the last are outside the window while the reel rests.</summary>
    public IReadOnlyList<SlotsSymbol> Symbols => symbols;

    /// <summary>How far the symbols are below their resting positions.</summary>
    public float Shift { get; private set; }

    public ReelPhase Phase { get; private set; }

    /// <summary>Whether all symbols of the result are on the strip. The next reel may then take in its own.</summary>
    public bool IsDecided => Phase != ReelPhase.Starting && taken >= Rows;

    /// <summary>Puts symbols into the window without turning the reel. They are ordered from the top.</summary>
    public void Show(IEnumerable<SlotsSymbol> seen) => seen.ToArray().CopyTo(symbols, 1);

    /// <param name="delay">The number of steps to wait.</param>
    public void Start(int delay)
    {
        (Phase, steps) = (ReelPhase.Starting, -delay);
        (speed, taken) = (0, 0);
    }

    /// <param name="drawn">
    /// The result of this reel, from the top. Null until it is known and the reels before this one are decided.
    /// </param>
    public void Step(IReadOnlyList<SlotsSymbol>? drawn)
    {
        if (Phase != ReelPhase.Resting) steps++;
        if (Phase == ReelPhase.Starting && steps > 0)
        {
            Shift = -Jerk * Ease.OutCubic(steps / (float)SwingSteps);
            if (steps == SwingSteps) Phase = ReelPhase.Turning;
        }
        else if (Phase == ReelPhase.Turning)
        {
            Turn(drawn);
        }
        else if (Phase == ReelPhase.Landing)
        {
            float swing = steps / (float)SwingSteps;
            Shift = Bounce * Ease.OutQuad(swing < 1 ? swing : 2 - swing);
            if (steps == 2 * SwingSteps) (Phase, Shift) = (ReelPhase.Resting, 0);
        }
    }

    void Turn(IReadOnlyList<SlotsSymbol>? drawn)
    {
        speed = taken == 0 ? Math.Min(speed + Acceleration, TopSpeed) : Math.Max(speed - Braking, LandingSpeed);
        Shift += speed;
        if (Shift < RowHeight) return;
        Shift -= RowHeight;
        Array.Copy(symbols, 0, symbols, 1, symbols.Length - 1);
        if (drawn != null) taken++;
        // The result enters from the top, its lowest symbol first.
        symbols[0] = taken is > 0 and <= Rows ? drawn![Rows - taken] : draw();
        if (taken > Rows) (Phase, Shift, steps) = (ReelPhase.Landing, 0, 0);
    }
}
