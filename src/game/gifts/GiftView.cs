/*
 * Presents a gift in a box whose lid flies off while the content rises out of it. Build assembles
 * the parts and hands the moving ones to the view, with empty texts. Show has to follow: it sets
 * the texts, the icon and the action, then starts the animation. The button ends in Accept, which
 * closes the pop-up and runs that action.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>Shows a gift box that opens by itself, and a button that leads to its content.</summary>
public sealed class GiftView : View
{
    public const string RESOURCES_NAME = "Home/Gift Panel";

    const string Atlas = "gifts";
    const float Width = 560, Height = 520, BoxY = 36, Treasure = 92, OpeningDelay = 0.45f;

    /// <summary>
    /// Does nothing until Show replaces it, so that Accept never meets a null.
    /// </summary>
    Action accepted = () => { };

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;

    public required LocalizedText Title { get; init; }
    public required LocalizedText Message { get; init; }
    public required DisplayObject Box { get; init; }
    public required DisplayObject Inside { get; init; }
    public required DisplayObject Lid { get; init; }
    public required DisplayObject Rays { get; init; }

    public static DisplayObject Build()
    {
        var light = new Rays { Width = 380, Height = 380, Color = Palette.BrassLight };
        var rays = new DisplayObject("Rays") { Y = 40, Components = { light } };
        var inside = new DisplayObject("Inside")
        {
            Components =
            {
                new Frame(Treasure, Treasure, Treasure / 2)
                {
                    Color = Palette.BrassLight, BottomColor = Palette.Brass, BorderColor = Palette.Ivory, BorderWidth = 3,
                },
            },
        };
        var bottom = new DisplayObject("Bottom")
        {
            Y = -40,
            Components = { new Sprite(Atlas, "box") { Width = 180, Height = 117 } },
        };
        var lid = new DisplayObject("Lid") { Y = 26, Components = { new Sprite(Atlas, "lid") { Width = 198, Height = 86 } } };
        // The content and the rays come before the bottom and the lid, so that they emerge from
        // behind the box. All four are children of the box and grow with it.
        var box = new DisplayObject("Box") { Y = BoxY, Children = { rays, inside, bottom, lid } };
        var panel = Surfaces.PopUp(() => "", Width, Height, out var window, out var title);
        var message = Texts.Create(() => "", Typography.Body, Palette.Ivory, Width - 100).At(0, -124);
        // Created before the button, which needs its Accept.
        var view = new GiftView
        {
            Title = title,
            Message = message.Get<LocalizedText>()!,
            Box = box,
            Inside = inside,
            Lid = lid,
            Rays = rays,
        };
        var button = Buttons.Primary(() => Trans.Slots.FREE_COINS_HOME_PANEL_BUTTON, view.Accept, 300)
            .With(new EnterButton()).With(new ProtectDoubleClickView { IsUnasked = true });
        window.With(Surfaces.OnCloth(Width, Height, box), message, button.At(0, -200));
        return panel.With(view);
    }

    /// <param name="icon">The icon of the content.</param>
    /// <param name="accept">Called when the player clicks the button.</param>
    public void Show(string icon, Func<string> title, Func<string> message, Action accept)
    {
        accepted = accept;
        Title.Text = title;
        Message.Text = message;
        // A coin is as large as the disc and covers it. Other icons are drawn in ink at 56 of its
        // 92 units, which leaves a margin of 18 on each side.
        Inside.Add(icon == Icons.Coin ? Icons.Create(icon, Treasure) : Icons.Create(icon, 56, Palette.Ink));

        // The starting values are set before the tweens that lead away from them. The box pops up
        // at once, while its content waits small and low inside it and the rays have no size at
        // all.
        Box.Scale = 0.6f;
        Box.ScaleTo(1, Motion.Long, Ease.OutBack);
        (Inside.Y, Inside.Scale, Rays.Scale) = (-40, 0.6f, 0);
        // This and the tweens below share one delay, so the lid, the content and the rays set off
        // together after the box has begun to grow. A different delay for one of them would let
        // the content pass through a closed lid.
        Inside.MoveTo(0, 72, Motion.Long, Ease.OutBack).Delay = OpeningDelay;
        Inside.ScaleTo(1, Motion.Long, Ease.OutBack).Delay = OpeningDelay;
        Rays.ScaleTo(1, Motion.Long, Ease.OutBack).Delay = OpeningDelay;
        Rays.RotateTo(-120, 6, Ease.OutQuad).Delay = OpeningDelay;
        Lid.MoveTo(118, -48, Motion.Long, Ease.OutQuad).Delay = OpeningDelay;
        Lid.RotateTo(-24, Motion.Long, Ease.OutQuad).Delay = OpeningDelay;
        FxManager.Play(FXConst.LEVEL_UP, 0.5f, unique: true);
    }

    public void Accept()
    {
        // The pop-up goes first, because the action usually opens another place in the menu, and
        // going back afterwards could undo that.
        PanelLoader.Back();
        accepted();
    }
}
