/*
 * Shows the free coins in one of three states: coins to spend, a countdown, or a button to get new
 * ones. Create builds the parts together with their view, Init hides the card and starts a timer,
 * and Show stores a venue's status and reveals the card. Render derives the whole display from
 * coins and next on each tick, so the countdown runs on between two answers of the server.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Slots;

/// <summary>
/// Shows the player's free coins. Without any, it shows the time until the next ones, or the button to get them.
/// </summary>
public sealed class SlotsFreeCoinsView(
    LocalizedText title, LocalizedText note, Sprite chest, DisplayObject button, DisplayObject hint) : View
{
    const float Width = 600, Height = 96;
    const int RenderMillis = 250;

    int coins;
    /// <summary>
    /// A moment on the local clock, already converted from the server's time.
    /// </summary>
    DateTimeOffset next;

    /// <summary>
    /// Less than a second counts as due, since the countdown would already read 00:00:00. Read this
    /// only after Show: before it, coins is 0 and next lies far in the past, which also gives true.
    /// </summary>
    public bool AreDue => coins == 0 && TimeLeft.TotalSeconds < 1;

    TimeSpan TimeLeft => next - Clock.GetUtcNow();

    [Inject] public ISerializer Serializer { get; set; } = null!;
    [Inject] public TimeProvider Clock { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    public static DisplayObject Create(Action open)
    {
        const float textX = 112 - Width / 2;
        var title = Texts.Line(() => "", Typography.Heading, Palette.BrassLight, 290, TextAlign.Left).At(textX, 0);
        var note = Texts.Line(() => "", Typography.Small, Palette.Mist, 290, TextAlign.Left).At(textX, 0);
        var chest = SlotsPictures.Create(SlotsPictures.ClosedChest, 84);
        var button = Buttons.Primary(() => Trans.Slots.GET_FREE_COINS, open, 170).At(Width / 2 - 104, 0);
        var hint = Texts.Line(() => Trans.Slots.ONLY_FREE_COINS, Typography.Small, Palette.Mist, 300, TextAlign.Right)
            .At(Width / 2 - 24, 0);
        var view = new SlotsFreeCoinsView(title.Get<LocalizedText>()!, note.Get<LocalizedText>()!, chest, button, hint);
        return Surfaces.Card(Width, Height).Named("Free coins").With(view).With(
            new DisplayObject("Chest") { X = 56 - Width / 2, Y = 4, Components = { chest } }, title, note, button, hint);
    }

    [PostConstruct]
    public void Init()
    {
        Object.IsActive = false;
        Timer.SetInterval(Render, RenderMillis);
    }

    public void Show(SlotsVenueStatusResponse status)
    {
        coins = status.FreeCoins;
        // Only the distance between the two server times is used, so the local clock may be wrong.
        // If the server says 12:00 and 14:30 while the local clock says 09:00, next becomes 11:30.
        next = Clock.GetUtcNow() + (Serializer.Deserialize<DateTimeOffset>(status.NextFreeCoins)
            - Serializer.Deserialize<DateTimeOffset>(status.ServerTime));
        Object.IsActive = true;
        Render();
    }

    static string Write(TimeSpan time) => $"{time.Hours:00}:{time.Minutes:00}:{time.Seconds:00}";

    void Render()
    {
        // The text functions below capture left and isDue, so the texts keep these values until
        // the next run replaces the functions.
        var left = TimeLeft;
        bool isDue = AreDue;
        button.IsActive = isDue;
        hint.IsActive = coins > 0;
        // A message stands above the note, a number below it.
        (title.Object.Y, note.Object.Y) = isDue ? (15, -16) : (-13, 18);
        chest.Name = coins > 0 ? SlotsPictures.OpenChest : SlotsPictures.ClosedChest;
        note.Text = () => coins > 0 ? Trans.Slots.free_coins : isDue ? Trans.Slots.ONLY_FREE_COINS : Trans.Slots.NEXT_FREE_COINS;
        title.Text = () => coins > 0 ? MyUtils.NumberToPoints(coins) : isDue ? Trans.Slots.YOU_GOT_FREE_COINS : Write(left);
    }
}
