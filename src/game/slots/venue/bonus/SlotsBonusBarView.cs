using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Fills with the bonus symbols; when it is full, the player turns a card.</summary>
public sealed class SlotsBonusBarView : View
{
    const int Items = 20;
    const float ItemsDistance = 19, Height = Items * ItemsDistance, ItemWidth = 62, FallDelay = 0.12f;
    const float LabelsHeight = 58;

    readonly DisplayObject[] items;
    readonly Label multiplier, bonus;
    int shown;

    /// <summary>What was there before the player came simply stands there.</summary>
    bool isFirstRender = true;

    SlotsBonusBarView(SlotsTheme theme)
    {
        items = [.. Enumerable.Range(0, Items).Select(i => new DisplayObject("Item")
        {
            IsActive = false,
            Components =
            {
                new Frame(ItemWidth, ItemsDistance - 3, 5)
                {
                    Color = theme.Light,
                    BottomColor = theme.Cabinet.Top,
                    BorderColor = new(0x60FFFFFF),
                },
            },
        })];
        multiplier = new() { Style = Typography.Number, Color = theme.Light, MaxWidth = ItemWidth, ShrinkToFit = true };
        bonus = new() { Style = Typography.Number, Color = Palette.Ivory };
    }

    [Inject] public SlotsUserStatus UserStatus { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;

    public static DisplayObject Create(SlotsTheme theme)
    {
        var view = new SlotsBonusBarView(theme);
        return new DisplayObject("Bonus Bar") { Components = { view } }.With(
            new DisplayObject("Ground")
            {
                Y = -LabelsHeight / 2,
                Components =
                {
                    new Frame(ItemWidth + 16, Height + 14 + LabelsHeight, 14)
                    {
                        Color = new(0xD0000000),
                        BorderColor = theme.Light,
                        BorderWidth = 2.5f,
                        ShadowColor = Palette.Shadow,
                    },
                },
            },
            new DisplayObject("Symbol") { Y = Height / 2 + 44, Components = { theme.Symbol(SlotsSymbol.BONUS, 76) } },
            new DisplayObject("Multiplier") { Y = -Height / 2 - 44, Components = { view.multiplier } },
            new DisplayObject("Percent") { Y = -Height / 2 - 18, Components = { view.bonus } }).With(view.items);
    }

    [PostConstruct]
    public void Init() => Listen(UserStatus.Changed, Render);

    void Render()
    {
        // An empty bar has nothing to multiply yet.
        multiplier.Text = UserStatus.BonusMultiplier > 0 ? $"×{MyUtils.NumberToDecimals(UserStatus.BonusMultiplier)}" : "";
        bonus.Text = MyUtils.NumberToPercent(UserStatus.Bonus / 100.0);
        int count = Math.Min(Items, UserStatus.Bonus * Items / SlotsUserStatus.BONUS_COMPLETED_VALUE);
        for (int i = count; i < Items; i++) items[i].IsActive = false;
        for (int i = shown; i < count; i++) Drop(i, delay: (i - shown) * FallDelay);
        if (count > shown && !isFirstRender) FxManager.Play(FXSlots.BONUS_ICON, 0.5f, unique: true);
        shown = count;
        isFirstRender = false;
    }

    void Drop(int index, float delay)
    {
        var item = items[index];
        float y = (index + 0.5f) * ItemsDistance - Height / 2;
        item.IsActive = true;
        item.Y = isFirstRender ? y : Height / 2;
        if (isFirstRender) return;
        item.MoveTo(0, y, 1 - (float)index / Items, Ease.OutBounce).Delay = delay;
    }
}
