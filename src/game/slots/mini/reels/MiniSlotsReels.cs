using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The three reels and their sounds.</summary>
public sealed class MiniSlotsReels(IReadOnlyList<ColumnMiniSlots> columns) : View
{
    const float StoneVolume = 0.4f;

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
        FxManager.Play(FXMiniSlots.SPIN, 1, unique: true, loop: true);
        foreach (var column in columns) column.Spin();
    }

    /// <summary>Stops the reels one after the other, on symbols that show this result.</summary>
    /// <param name="stopped">Called when the last reel has stopped.</param>
    public void Stop(string type, Action stopped)
    {
        line = ResultLine.Compose(type, Random);
        foreach (var column in columns)
        {
            column.StopSpin(line, () =>
            {
                FxManager.Play(FXMiniSlots.COLUMN_STOP, 1);
                if (columns.Any(other => other.IsMoving)) return;
                FxManager.Stop(FXMiniSlots.SPIN);
                stopped();
            });
        }
    }

    /// <summary>Makes the winning symbols jump.</summary>
    public void Celebrate(string type)
    {
        foreach (int column in ResultLine.WinnersOf(type, line))
        {
            var symbol = columns[column].Middle;
            symbol.Scale = 1;
            symbol.ScaleTo(1.22f, 0.16f, Ease.OutQuad).Finished = () => symbol.ScaleTo(1, 0.5f, Ease.OutElastic);
        }
    }

    /// <summary>Lets the stone on the pay line fly to the bar of its colour.</summary>
    public void Send(int stone, MiniSlotsBonusBar glass, Action arrived)
    {
        const float size = 84, flightTime = 0.5f;
        FxManager.Play(FXConst.LEVEL_UP, StoneVolume);
        // Added outside the frame of the reels, which would clip it.
        var sky = Object.Parent!;
        var from = sky.FromStage(columns[line.ToList().IndexOf(stone)].Middle.StagePosition);
        var to = sky.FromStage(glass.Stone.StagePosition);
        var picture = new Sprite(MiniSlotsPictures.Atlas, MiniSlotsPictures.Symbol(stone)) { Width = size, Height = size };
        var flight = sky.Add(new DisplayObject("Flight") { X = from.X, Y = from.Y }.With(picture));
        flight.ScaleTo(0.5f, flightTime, Ease.InOut);
        flight.MoveTo(to.X, to.Y, flightTime, Ease.InOutCubic).Finished = () =>
        {
            flight.Destroy();
            arrived();
        };
    }

    protected override void OnDestroyed()
    {
        FxManager?.Stop(FXMiniSlots.SPIN);
        base.OnDestroyed();
    }
}
