using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The three reels with their sound.</summary>
public sealed class MiniSlotsReels(IReadOnlyList<ColumnMiniSlots> columns) : View
{
    const float SpinVolume = 0.18f, StopVolume = 0.3f;

    IReadOnlyList<int> line = [];

    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public Random Random { get; set; } = null!;

    [PostConstruct]
    public void Init()
    {
        line = ResultLine.Compose(PrizeTypesMiniSlots.NONE, Random);
        foreach (var column in columns) column.Show(line);
    }

    public void Spin()
    {
        FxManager.Play(FXMiniSlots.SPIN, SpinVolume, unique: true, loop: true);
        foreach (var column in columns) column.Spin();
    }

    /// <summary>Stops the reels one after the other on symbols that show an outcome.</summary>
    /// <param name="stopped">The last one stands.</param>
    public void Stop(string type, Action stopped)
    {
        line = ResultLine.Compose(type, Random);
        foreach (var column in columns)
        {
            column.StopSpin(line, () =>
            {
                FxManager.Play(FXMiniSlots.COLUMN_STOP, StopVolume);
                if (columns.Any(other => other.IsMoving)) return;
                FxManager.Stop(FXMiniSlots.SPIN);
                stopped();
            });
        }
    }

    /// <summary>The symbols that have won leap up.</summary>
    public void Celebrate(string type)
    {
        foreach (int column in ResultLine.WinnersOf(type, line))
        {
            var symbol = columns[column].Middle;
            symbol.Scale = 1;
            symbol.ScaleTo(1.22f, 0.16f, Ease.OutQuad).Finished = () => symbol.ScaleTo(1, 0.5f, Ease.OutElastic);
        }
    }

    /// <summary>Where the paying line shows a symbol.</summary>
    public DisplayObject? Find(int symbol) =>
        line.Take(ResultLine.Columns).ToList().IndexOf(symbol) is var column and >= 0 ? columns[column].Middle : null;

    protected override void OnDestroyed()
    {
        FxManager?.Stop(FXMiniSlots.SPIN);
        base.OnDestroyed();
    }
}
