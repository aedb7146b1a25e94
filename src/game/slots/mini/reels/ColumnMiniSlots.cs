using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A reel: three symbols that go round, and stop on what they are told.</summary>
/// <param name="index">0 is the left one, which stops first.</param>
/// <param name="symbols">From the top down.</param>
public sealed class ColumnMiniSlots(int index, IReadOnlyList<Sprite> symbols) : Component, IFixedStepped
{
    /// <summary>From one symbol to the next.</summary>
    public const float Pitch = 90;

    const float Step = 30, Bottom = -130;

    /// <summary>How many steps each reel turns on after the one before it.</summary>
    const int StepsBetween = 10;

    readonly Random random = new(index);
    IReadOnlyList<int> line = [];
    Action? stopped;
    int stepsLeft;
    bool isSpinning;

    public bool IsMoving { get; private set; }

    /// <summary>The symbol on the line that pays, while the reel stands.</summary>
    public DisplayObject Middle => symbols[1].Object;

    /// <summary>Shows a line at once.</summary>
    public void Show(IReadOnlyList<int> line)
    {
        for (int row = 0; row < symbols.Count; row++)
        {
            symbols[row].Object.Y = (1 - row) * Pitch;
            symbols[row].Name = MiniSlotsPictures.Symbol(SymbolAt(row, line));
        }
    }

    public void Spin() => IsMoving = isSpinning = true;

    /// <param name="stopped">The reel stands, with the line on it.</param>
    public void StopSpin(IReadOnlyList<int> line, Action stopped)
    {
        (this.line, this.stopped) = (line, stopped);
        isSpinning = false;
        stepsLeft = index * StepsBetween;
    }

    void IFixedStepped.OnFixedStep()
    {
        if (!IsMoving) return;
        int blurred = symbols.Count(symbol => MiniSlotsPictures.IsBlurred(symbol.Name));
        bool isWaiting = stepsLeft > 0 || !symbols.Any(symbol => Math.Abs(symbol.Object.Y) < 0.5f);
        if (!isSpinning && !isWaiting && blurred == 0)
        {
            Stop();
            return;
        }
        foreach (var symbol in symbols)
        {
            symbol.Object.Y -= Step;
            if (symbol.Object.Y >= Bottom) continue;
            symbol.Object.Y += symbols.Count * Pitch;
            // The line comes in from its lower row up.
            symbol.Name = isSpinning || stepsLeft > 0 ? MiniSlotsPictures.Blurred(random.Next(1, 10))
                : MiniSlotsPictures.Symbol(SymbolAt(Math.Max(0, blurred - 1), line));
        }
        if (!isSpinning) stepsLeft--;
    }

    void Stop()
    {
        IsMoving = false;
        Show(line);
        // It has weight, and rocks in its catch.
        Object.Y = -9;
        Object.MoveTo(Object.X, 0, Motion.Short, Ease.OutBack);
        stopped?.Invoke();
    }

    int SymbolAt(int row, IReadOnlyList<int> of) => of[index + row switch { 0 => 3, 1 => 0, _ => 6 }];
}
