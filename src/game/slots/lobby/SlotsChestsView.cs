/*
 * Builds a pop-up with three chests and runs the single opening that it allows. A click goes from
 * a chest's touch area to Choose, which shakes the chest and, after a second, asks the
 * SlotsManager for the free coins. Open receives the answer: it either shows the coins and closes
 * the panel later, or reports the failure and closes it at once. The fields chosen and isShaking
 * carry the state between the click, the frame updates and the answer. The player may close the
 * panel in the meantime, so the late steps check IsDestroyed first.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Slots;

/// <summary>Three chests, of which the player opens one. Each of them contains the free coins.</summary>
public sealed class SlotsChestsView : View, IFrameUpdated
{
    public const string RESOURCES_NAME = "Slots/Chests";

    const int ShakeMillis = 1000, ShowMillis = 5000;

    /// <summary>
    /// Null until the first click and never cleared, so it also locks the panel against a second
    /// choice.
    /// </summary>
    DisplayObject? chosen;
    Sprite? chosenPicture;
    bool isShaking;
    float passed;

    [Inject] public SlotsManager SlotsManager { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;
    [Inject] public MyTimer Timer { get; set; } = null!;

    /// <summary>Called when the server has given the player the coins.</summary>
    public Action? Opened { get; set; }

    public required DisplayObject Rays { get; init; }
    public required DisplayObject Confetti { get; init; }
    public required DisplayObject Coins { get; init; }
    public required LabelNumberAnimated Amount { get; init; }

    public static DisplayObject Build()
    {
        const float step = 250;
        // The chests' callbacks capture the variable, not its present value, so a click reaches
        // the view that is assigned further down.
        SlotsChestsView view = null!;
        // Range(-1, 3) gives -1, 0 and 1, so the chests stand at x = -250, 0 and 250.
        DisplayObject[] chests =
        [
            .. Enumerable.Range(-1, 3).Select(
                i => BuildChest((chest, picture) => view.Choose(chest, picture)).At(i * step, 20)),
        ];
        var rays = new DisplayObject("Rays")
        {
            IsActive = false,
            Components = { new Rays { Width = 400, Height = 400, Color = Palette.BrassLight }, new RotationEffect() },
        };
        var confetti = new DisplayObject("Confetti")
        {
            IsActive = false,
            Components =
            {
                new Particles
                {
                    Count = 140,
                    Speed = 760,
                    Life = 2.4f,
                    Spread = 0.6f,
                    Colors = [Palette.BrassLight, Palette.Brass, Palette.Ivory],
                },
            },
        };
        var coins = Marks.Coins("", 220, out var label).Named("Won").At(0, -154);
        coins.IsActive = false;
        var amount = label.Object.Add(new LabelNumberAnimated { AnimationMillis = 1200, AllowReverse = true });
        view = new() { Rays = rays, Confetti = confetti, Coins = coins, Amount = amount };
        // A form doesn't close when the player clicks beside a chest.
        var panel = Surfaces.PopUp(() => Trans.Slots.OPEN_CHEST, 860, 500, out var window, isForm: true).With(view);
        window.With(
            rays, new DisplayObject("Chests").With(chests), confetti, coins,
            Texts.Small(() => Trans.Slots.ONLY_FREE_COINS).At(0, -202));
        return panel;
    }

    void Choose(DisplayObject chest, Sprite picture)
    {
        if (chosen != null) return;
        (chosen, chosenPicture) = (chest, picture);
        isShaking = true;
        // The request leaves only when the time is up, so even a quick answer can't cut the
        // shaking short. A slow one prolongs it, because only Open ends it.
        Timer.SetTimeout(() => SlotsManager.GetFreeCoins(Open), ShakeMillis);
    }

    void Open(SlotFreeCoinsResponse? answer)
    {
        // The answer can come after the player has closed the panel. Nothing is left to show then,
        // and Opened isn't called either.
        if (IsDestroyed) return;
        isShaking = false;
        // The shaking stops at whatever angle the last frame gave, so the chest has to be set
        // upright.
        chosen!.Rotation = 0;
        if (answer == null)
        {
            Notifications.Toast(Trans.Slots.no_answer);
            Close();
            return;
        }
        // The lobby asks for the status of all venues here, so its free coins are renewed while
        // this panel is still open.
        Opened?.Invoke();
        chosenPicture!.Name = SlotsPictures.OpenChest;
        chosen.Scale = 0.8f;
        chosen.ScaleTo(1.15f, 0.5f, Ease.OutBounce);
        (Rays.X, Rays.Y, Confetti.X) = (chosen.X, chosen.Y, chosen.X);
        Rays.IsActive = Confetti.IsActive = Coins.IsActive = true;
        Rays.Scale = 0;
        Rays.ScaleTo(1, 0.5f, Ease.OutCubic);
        // The count starts from 0 and runs up to the coins won, which takes 1.2 of the 5 seconds
        // before the panel closes.
        Amount.ForceValue(0);
        Amount.UpdateValue(answer.FreeCoins);
        FxManager.Play(FXConst.LEVEL_UP_AFTER_MATCH, 0.8f);
        Timer.SetTimeout(Close, ShowMillis);
    }

    /// <summary>Closes the panel, unless the player has already closed it.</summary>
    void Close()
    {
        // Back isn't told which panel to leave, so both checks are needed to keep a late timer
        // from closing something else.
        if (!IsDestroyed && PanelLoader.HasPanel(RESOURCES_NAME)) PanelLoader.Back();
    }

    void IFrameUpdated.OnFrame(float seconds)
    {
        if (!isShaking) return;
        passed += seconds;
        // The sine swings by up to 5 to either side; 46 radians per second make about 7 swings a
        // second.
        chosen!.Rotation = 5 * MathF.Sin(passed * 46);
    }

    static DisplayObject BuildChest(Action<DisplayObject, Sprite> clicked)
    {
        const float size = 200;
        var sprite = SlotsPictures.Create(SlotsPictures.ClosedChest, size);
        var picture = new DisplayObject("Picture") { Components = { sprite } };
        var chest = new DisplayObject("Chest")
        {
            Components = { new Frame(size, size) { Color = default }, new Button { Face = picture },
                new SoundButtonView { OnPressSound = FXMiniSlots.SELECT_CARD } },
            Children = { picture },
        };
        // Added after the chest is built, because the callback hands on the chest itself and can't
        // refer to it inside its own initializer.
        return chest.With(new TouchArea { Clicked = () => clicked(chest, sprite) });
    }
}
