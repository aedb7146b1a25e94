/*
 * Turns the player's bonus value into a column of items that fills from the bottom, with the
 * multiplier and the percentage below it. Create gets the view from the theme and places its
 * labels and its Bar, and each change of SlotsUserStatus then runs Render. Render works out how
 * many items the bonus is worth and hands the old and the new number to ShowItems, which a
 * subclass can override to show them differently. The fields shown and isFirstRender carry the
 * state from one Render to the next.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>The bar that the bonus symbols fill. When it is full, the player turns a card.</summary>
public class SlotsBonusBarView : View
{
    protected const int Items = 20;
    protected const float ItemsDistance = 19, Height = Items * ItemsDistance, ItemWidth = 62;
    const float FallDelay = 0.7f, LabelsHeight = 58;

    readonly Label multiplier, bonus;
    int shown;

    /// <summary>
    /// Whether nothing has been shown yet. What the player collected on earlier visits appears without a sound.
    /// </summary>
    bool isFirstRender = true;

    public SlotsBonusBarView(SlotsTheme theme) : this(theme, () => new Frame(ItemWidth, ItemsDistance - 3, 5)
    {
        Color = theme.Light,
        BottomColor = theme.Cabinet.Top,
        BorderColor = new(0x60FFFFFF),
    })
    {
    }

    protected SlotsBonusBarView(SlotsTheme theme, Func<Widget> createItem)
    {
        BonusItems = [.. Enumerable.Range(0, Items).Select(i => new DisplayObject("Item")
        {
            IsActive = false,
            Y = PlaceOf(i),
            Components = { createItem() },
        })];
        Bar.With(BonusItems);
        multiplier = new() { Style = Typography.Number, Color = theme.Light, MaxWidth = ItemWidth, ShrinkToFit = true };
        bonus = new() { Style = Typography.Number, Color = Palette.Ivory };
    }

    [Inject] public SlotsUserStatus UserStatus { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;

    /// <summary>Contains the items.</summary>
    protected DisplayObject Bar { get; } = new("Items");

    /// <summary>In the order in which they appear.</summary>
    protected DisplayObject[] BonusItems { get; }

    public static DisplayObject Create(SlotsTheme theme)
    {
        var view = theme.BonusBar(theme);
        // The ground is 58 taller than the items need and sits 29 lower, so the extra room is all
        // at the bottom, where the two labels are.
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
            new DisplayObject("Percent") { Y = -Height / 2 - 18, Components = { view.bonus } },
            view.Bar);
    }

    [PostConstruct]
    public void Init() => Listen(UserStatus.Changed, Render);

    void Render()
    {
        // The multiplier of an empty bar is 0 and isn't shown.
        float times = UserStatus.BonusMultiplier;
        multiplier.Text = times > 0 ? $"×{MyUtils.NumberToDecimals(times < 100 ? times : MathF.Floor(times))}" : "";
        bonus.Text = MyUtils.NumberToPercent(UserStatus.Bonus / 100.0);
        // The integer division rounds down, so an item appears only when its share is complete. A
        // half-full bar gives 10 items, and a value above BONUS_COMPLETED_VALUE stays at 20.
        int count = Math.Min(Items, UserStatus.Bonus * Items / SlotsUserStatus.BONUS_COMPLETED_VALUE);
        ShowItems(shown, count);
        if (count > shown && !isFirstRender) FxManager.Play(FXSlots.BONUS_ICON, 0.5f, unique: true);
        // ShowItems needs the old count and Drop reads isFirstRender, so both fields may change
        // only after that call.
        shown = count;
        isFirstRender = false;
    }

    /// <param name="before">The number of items that were shown before.</param>
    protected virtual void ShowItems(int before, int count)
    {
        for (int i = count; i < Items; i++)
        {
            // A fall that still runs or waits would switch its item on again through its Changed
            // callback, so it has to stop before the item is hidden.
            BonusItems[i].StopTween(TweenKind.Position);
            BonusItems[i].IsActive = false;
        }
        // Going from 3 to 6 items drops the indexes 3, 4 and 5 with delays of 0, 0.7 and 1.4
        // seconds.
        for (int i = before; i < count; i++) Drop(i, delay: (i - before) * FallDelay);
    }

    void Drop(int index, float delay)
    {
        var item = BonusItems[index];
        item.IsActive = isFirstRender;
        if (isFirstRender) return;
        item.Y = Height / 2;
        // Higher items have less far to fall and take less time: index 0 needs 1 second, index 10
        // half a second.
        var fall = item.MoveTo(0, PlaceOf(index), 1 - (float)index / Items, Ease.OutBounce);
        fall.Delay = delay;
        // The item stays hidden during its delay, or it would hang at the top of the bar while it
        // waits.
        fall.Changed = () => item.IsActive = true;
    }

    /// <summary>
    /// The middle of an item, measured from the centre of the bar: -180.5 for index 0 and 180.5 for
    /// index 19.
    /// </summary>
    static float PlaceOf(int index) => (index + 0.5f) * ItemsDistance - Height / 2;
}
