using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A reel with three visible symbols.</summary>
/// <param name="index">0 is the left reel, which stops first.</param>
/// <param name="symbols">The sprites, from the top down.</param>
public sealed class ColumnMiniSlots(int index, IReadOnlyList<Sprite> symbols) : Component, IFixedStepped
{
    /// <summary>The distance between two symbols.</summary>
    public const float Pitch = 90;

    const float Step = 30, Bottom = -130;

    /// <summary>How many more steps each reel turns than the one before it.</summary>
    const int StepsBetween = 10;

    readonly Random random = new(index);
    IReadOnlyList<int> line = [];
    Action? stopped;
    int stepsLeft;
    bool isSpinning;

    public bool IsMoving { get; private set; }

    /// <summary>The symbol on the pay line while the reel is stopped.</summary>
    public DisplayObject Middle => symbols[1].Object;

    /// <summary>Shows a result without turning the reel.</summary>
    public void Show(IReadOnlyList<int> line)
    {
        for (int row = 0; row < symbols.Count; row++)
        {
            symbols[row].Object.Y = (1 - row) * Pitch;
            symbols[row].Name = MiniSlotsPictures.Symbol(SymbolAt(row, line));
        }
    }

    public void Spin() => IsMoving = isSpinning = true;

    /// <param name="stopped">Called when the reel has stopped and shows the result.</param>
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
            // The result enters from the top, its lower row first.
            symbol.Name = isSpinning || stepsLeft > 0 ? MiniSlotsPictures.Blurred(random.Next(1, 10))
                : MiniSlotsPictures.Symbol(SymbolAt(Math.Max(0, blurred - 1), line));
        }
        if (!isSpinning) stepsLeft--;
    }

    void Stop()
    {
        IsMoving = false;
        Show(line);
        // The reel swings back a little when it stops.
        Object.Y = -9;
        Object.MoveTo(Object.X, 0, Motion.Short, Ease.OutBack);
        stopped?.Invoke();
    }

    int SymbolAt(int row, IReadOnlyList<int> of) => of[index + row switch { 0 => 3, 1 => 0, _ => 6 }];
}
