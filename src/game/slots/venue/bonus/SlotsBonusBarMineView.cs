using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>A bonus bar of dynamite. A fuse burns down along it and lights one stick after another.</summary>
public sealed class SlotsBonusBarMineView : SlotsBonusBarView, IFrameUpdated
{
    const string SPRITE_A = "bonus-tnt-a", SPRITE_B = "bonus-tnt-b", FIRE_SPRITE = "bonus-spark-", FuseSprite = "bonus-fuse";
    const int FireFrames = 4;

    /// <summary>In seconds.</summary>
    const float FireFrameTime = 1 / 12f;

    /// <summary>
    /// The burning end of the fuse for each number of lit sticks. The picture of the fuse follows these points.
    /// </summary>
    static readonly SKPoint[] FireAt =
    [
        new(25, 182.5f), new(13, 163.5f), new(-9, 145.5f), new(-18, 126.5f), new(-20, 105.5f), new(-5, 86.5f), new(18, 67.5f),
        new(27, 48.5f), new(31, 28.5f), new(30, 10.5f), new(16, -8.5f), new(-10, -28.5f), new(-23, -48.5f), new(-30, -66.5f),
        new(-31, -86.5f), new(-26, -105.5f), new(-6, -125.5f), new(1, -145.5f), new(-15, -164.5f), new(-21, -182.5f),
    ];

    readonly Sprite fuse;
    readonly Sprite[] fires;
    int fireFrame;
    float passed;

    public SlotsBonusBarMineView(SlotsTheme theme) : base(theme, () => new Sprite(theme.Atlas, SPRITE_A))
    {
        fuse = new(theme.Atlas, FuseSprite) { FillFrom = FillFrom.Bottom };
        fires = [.. Enumerable.Range(0, 3).Select(_ => new Sprite(theme.Atlas, ""))];
        // The sticks are lit from the top.
        Array.Reverse(BonusItems);
        foreach (var stick in BonusItems) stick.IsActive = true;
        Bar.With(new DisplayObject("Fuse").With(fuse));
        foreach (var fire in fires) Bar.With(new DisplayObject("Fire").With(fire));
        ShowItems(0, 0);
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        passed += seconds;
        if (passed < FireFrameTime) return;
        passed = 0;
        fireFrame++;
        for (int i = 0; i < fires.Length; i++) fires[i].Name = $"{FIRE_SPRITE}{(fireFrame + i) % FireFrames + 1}";
    }

    protected override void ShowItems(int before, int count)
    {
        for (int i = 0; i < Items; i++) BonusItems[i].Get<Sprite>()!.Name = i < count ? SPRITE_B : SPRITE_A;
        // Near the end, the fuse burns in several places. When all sticks are lit, no fuse is left.
        var (burning, distance) = count switch { Items => (0, 0), Items - 1 => (3, 17.5f), Items - 2 => (2, 30), _ => (1, 0) };
        var at = FireAt[count % Items];
        fuse.Fill = count < Items ? (at.Y + Height / 2) / Height : 0;
        for (int i = 0; i < fires.Length; i++)
        {
            fires[i].Object.At(at.X + i * distance, at.Y);
            fires[i].Object.IsActive = i < burning;
        }
    }
}
