using SkiaSharp;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The five reels in their window.</summary>
public sealed class SlotsSymbolFrameView : View, IFixedStepped
{
    public const int Columns = 5;
    public const float ColumnWidth = 130, Width = Columns * ColumnWidth, Height = Reel.Rows * Reel.RowHeight;

    const float SymbolSize = 122;

    /// <summary>The number of steps between the starts of two reels.</summary>
    const int Delay = 12;

    static readonly SKColor Shadowed = new(0xFF707070);

    readonly SlotsTheme theme;
    readonly Reel[] reels = new Reel[Columns];
    readonly Sprite[][] cells;

    /// <summary>The result of each reel, or null until the server has answered.</summary>
    SlotsSymbol[][]? drawn;

    Action? stopped;

    SlotsSymbolFrameView(SlotsTheme theme)
    {
        this.theme = theme;
        cells = [.. reels.Select(_ => Enumerable.Range(0, Reel.Rows + 2)
            .Select(_ => theme.Symbol(SlotsSymbol.SYMBOL_1, SymbolSize)).ToArray())];
    }

    [Inject] public IFXManager FxManager { get; set; } = null!;

    public static DisplayObject Create(SlotsTheme theme)
    {
        var view = new SlotsSymbolFrameView(theme);
        var window = new DisplayObject("Reels")
        {
            Components = { new Panel { Clip = new SKRect(-Width / 2, -Height / 2, Width / 2, Height / 2) }, view },
        };
        for (int column = 0; column < Columns; column++)
        {
            foreach (var cell in view.cells[column])
                window.Add(new DisplayObject("Symbol") { X = CenterOf(column), Components = { cell } });
        }
        return window;
    }

    /// <summary>The x coordinate of a reel's middle.</summary>
    public static float CenterOf(int column) => (column - (Columns - 1) / 2f) * ColumnWidth;

    /// <param name="row">The row, starting with 0 at the bottom.</param>
    public static float MiddleOf(int row) => (row - 1) * Reel.RowHeight;

    protected override void OnCreated()
    {
        for (int column = 0; column < Columns; column++) reels[column] = new Reel(column == 2 ? DrawOrdinary : DrawAny);
        ShowAllKinds();
        for (int column = 0; column < Columns; column++) Render(column);
        base.OnCreated();
    }

    /// <param name="stopped">Called when the last reel has stopped.</param>
    public void StartSpin(Action stopped)
    {
        this.stopped = stopped;
        drawn = null;
        EndAnimations();
        for (int column = 0; column < Columns; column++) reels[column].Start(column * Delay);
        FxManager.Play(FXMiniSlots.SPIN, 1, unique: true, loop: true);
    }

    /// <summary>Stops the reels one after the other, on these symbols.</summary>
    /// <param name="symbols">The symbols reel by reel, each from the top.</param>
    public void StopAt(IReadOnlyList<SlotsSymbol> symbols) => drawn = [.. symbols.Chunk(Reel.Rows)];

    /// <summary>Stops the reels on random symbols.</summary>
    public void StopAnywhere() => StopAt([.. Enumerable.Range(0, Columns * Reel.Rows).Select(_ => DrawOrdinary())]);

    /// <summary>Makes one symbol on each reel jump, and darkens the others on these reels.</summary>
    /// <param name="rows">The row on each reel, from the left. Reels without a row don't change.</param>
    public void AnimateLine(IEnumerable<int> rows)
    {
        foreach (var (column, row) in rows.Index())
        {
            for (int other = 0; other < Reel.Rows; other++)
                CellAt(column, other).Color = other == row ? SKColors.White : Shadowed;
            Animate(CellAt(column, row));
        }
    }

    /// <summary>Makes all symbols jump for which the function returns true.</summary>
    /// <returns>Whether there are any such symbols.</returns>
    public bool Animate(Func<SlotsSymbol, bool> counts)
    {
        EndShadows();
        bool hasAny = false;
        for (int column = 0; column < Columns; column++)
        {
            for (int row = 0; row < Reel.Rows; row++)
            {
                if (!counts(reels[column].Symbols[Reel.Rows - row])) continue;
                Animate(CellAt(column, row));
                hasAny = true;
            }
        }
        return hasAny;
    }

    public void EndShadows()
    {
        foreach (var cell in cells.SelectMany(reel => reel)) cell.Color = SKColors.White;
    }

    void IFixedStepped.OnFixedStep()
    {
        if (stopped == null) return;
        for (int column = 0; column < Columns; column++)
        {
            var reel = reels[column];
            bool wasTurning = reel.Phase == ReelPhase.Turning;
            reel.Step(column == 0 || reels[column - 1].IsDecided ? drawn?[column] : null);
            if (wasTurning && reel.Phase == ReelPhase.Landing) FxManager.Play(FXMiniSlots.COLUMN_STOP, 1);
            Render(column);
        }
        if (reels.Any(reel => reel.Phase != ReelPhase.Resting)) return;
        FxManager.Stop(FXMiniSlots.SPIN);
        var finished = stopped;
        stopped = null;
        finished();
    }

    Sprite CellAt(int column, int row) => cells[column][Reel.Rows - row];

    void Render(int column)
    {
        var reel = reels[column];
        for (int i = 0; i < reel.Symbols.Count; i++)
        {
            var cell = cells[column][i];
            cell.Name = theme.SymbolName(reel.Symbols[i]);
            cell.Object.Y = MiddleOf(Reel.Rows - i) - reel.Shift;
        }
    }

    static void Animate(Sprite cell)
    {
        const float seconds = 0.5f, most = 0.2f, degrees = 5;
        cell.Color = SKColors.White;
        cell.Object.Depth = 1;
        cell.Object.Animate(2 * seconds, share =>
        {
            float swing = MathF.Sin(share * MathF.PI);
            cell.Object.Scale = 1 + most * swing;
            cell.Object.Rotation = degrees * MathF.Sin(share * MathF.Tau);
        }).Finished = () => cell.Object.Depth = 0;
    }

    void EndAnimations()
    {
        EndShadows();
        foreach (var cell in cells.SelectMany(reel => reel))
        {
            cell.Object.StopTween(TweenKind.Value);
            (cell.Object.Scale, cell.Object.Rotation, cell.Object.Depth) = (1, 0, 0);
        }
    }

    /// <summary>Fills the reels so that each symbol can be seen at least once when the player enters the venue.</summary>
    void ShowAllKinds()
    {
        SlotsSymbol[] seen =
        [
            .. Enumerable.Range((int)SlotsSymbol.SYMBOL_1, (int)SlotsSymbol.WILD).Select(code => (SlotsSymbol)code),
            DrawOrdinary(), DrawOrdinary(), DrawOrdinary(),
        ];
        Stage.Services.Random.Shuffle(seen);
        foreach (var (column, symbols) in seen.Chunk(Reel.Rows).Index()) reels[column].Show(symbols);
    }

    SlotsSymbol DrawAny() => (SlotsSymbol)Stage.Services.Random.Next((int)SlotsSymbol.SYMBOL_1, (int)SlotsSymbol.WILD + 1);

    SlotsSymbol DrawOrdinary() => (SlotsSymbol)Stage.Services.Random.Next((int)SlotsSymbol.SYMBOL_1, (int)SlotsSymbol.JACKPOT);
}
