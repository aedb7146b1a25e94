/*
 * Builds the match scene as a tree of display objects and wires their views together. The parts
 * are made in order of need: the selector takes the spin button, and the table takes the views of
 * the power bar and the selector. The root's components, GameStrange and UpdaterManagerView, then
 * receive views from these same parts. Places that depend on the screen's size are left to
 * MatchArrangement.
 */
using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Billiards;

/// <summary>The scene "Match": the players above the table, the tools for the shot below it.</summary>
static class MatchLayout
{
    /// <summary>
    /// Each call makes a new scene. The ! after Get only silences the compiler, so a part built
    /// without the expected view would pass on a null.
    /// </summary>
    public static DisplayObject Build()
    {
        var backdrop = new Backdrop();
        // Behind everything, so that the controls in front of it get their mouse input first.
        var touch = new TouchArea();
        // Made before the selector, which adds the click to this button.
        var spin = SpinButton();
        var power = PowerBarLayout.Build();
        var selector = SpinSelector(spin);
        var tip = Tip();
        // The table uses the touch area, though the area itself hangs in the room, behind the
        // game.
        var table = new TableLayout(power.Get<UiShotContainerView>()!, selector.Get<SpinSelectorView>()!, touch);
        var hud = new HudLayout();
        var options = OptionsLayout.Build();
        var talk = ChatGameLayerView.Build();
        // The tools are hidden by moving them below these places.
        DisplayObject powerPlace = new("Power Place") { Children = { power } };
        // MatchArrangement moves the place while hiding moves the tool inside it, so neither
        // overwrites the other's position.
        DisplayObject spinPlace = new("Spin Place") { Children = { spin } };

        // Shared: MatchArrangement sets its top edge, and the root carries it as a component.
        var toasts = new ToastPlace();
        // Later children lie in front of earlier ones, so the selector comes last and its veil
        // covers the table and the tools.
        var game = new DisplayObject("Game")
        {
            Components =
            {
                new Panel(),
                new GamePanelView(),
                new MatchArrangement(table.Root, hud, tip.Get<TipView>()!, options, talk, powerPlace, spinPlace, toasts),
            },
            Children =
            {
                table.Root,
                hud.Root,
                powerPlace,
                spinPlace,
                Profiler(),
                hud.Flash,
                hud.Notification,
                tip,
                talk,
                options,
                selector,
            },
        };
        return new DisplayObject("Match")
        {
            Components =
            {
                new GameStrange
                {
                    // The cue, the guide and the hand also go to UpdaterManagerView below. Both
                    // must get the same objects, or one would control a cue that isn't on the
                    // screen.
                    UiStickWidget = table.Stick,
                    UiSpin = spin.Get<UiSpinContainerView>()!,
                    UiPower = power.Get<UiShotContainerView>()!,
                    GuidesContainer = table.Guide,
                    BallOnHand = table.Hand,
                    Notification = hud.Notification.Get<NotificationView>()!,
                },
                new UpdaterManagerView
                {
                    Balls = table.Balls,
                    Avatars = hud.Avatars,
                    CaramboleDisplayView = hud.Board.Carambole,
                    FrenchDisplayView = hud.Board.French,
                    BallOnHand = table.Hand,
                    ShotGuide = table.Guide,
                    Stick = table.Stick,
                    SpinSelector = selector.Get<SpinSelectorView>()!,
                },
                toasts,
            },
            Children =
            {
                new("Room") { Components = { backdrop, touch, new BoardView(backdrop) } },
                game,
            },
        };
    }

    /// <summary>
    /// The transparent frame gives the button its size, 66 + 8 = 74 units, from which SpinSelector
    /// takes the radius of the click area, 37. The knob follows the disc so that it is drawn on
    /// top.
    /// </summary>
    static DisplayObject SpinButton()
    {
        const float size = 66;
        var knob = TablePictures.Show("Knob", TablePictures.SpinKnob, 17);
        var disc = TablePictures.Show("Disc", TablePictures.SpinDisc, size);
        return new DisplayObject("Ui-Spin")
        {
            Components =
            {
                new Frame(size + 8, size + 8, size) { Color = SKColors.Transparent },
                new UiSpinContainerView(knob, disc),
            },
            Children = { disc, knob },
        };
    }

    /// <summary>
    /// Besides building the selector, this makes the button open it. Call it once for a button, as
    /// each call adds another touch area.
    /// </summary>
    static DisplayObject SpinSelector(DisplayObject button)
    {
        const float size = 270, knobSize = 40;
        // The hint's centre is 135 + 52 = 187 units above the disc's. As its ground is 54 high, 25
        // units stay free between them.
        var background = Surfaces.Veil().With(SpinHint().At(0, size / 2 + 52));
        var disc = TablePictures.Show("Disc", TablePictures.SpinDisc, size).With(new TouchArea { Radius = size / 2 });
        var knob = TablePictures.Show("Knob", TablePictures.SpinKnob, knobSize);
        var view = new SpinSelectorView(knob, disc, button, background);
        // Added only now because the click needs the view's Show, and the view in turn needs the
        // button.
        button.Add(new TouchArea { Radius = button.Widget!.Width / 2, Clicked = view.Show });
        button.Add(new Button());
        return new DisplayObject("Spin Selector") { Components = { new Panel(), view }, Children = { background, disc, knob } };
    }

    static DisplayObject SpinHint()
    {
        var text = Texts.Body(() => TransGame.Match.spin_hint);
        // The text must exist first, as its measured width plus a margin on both sides sets the
        // width of the ground.
        var ground = HintGround(text.Get<Label>()!.TextWidth + 2 * Measures.Margin, 54);
        return new DisplayObject("Hint") { Components = { ground }, Children = { text } };
    }

    static Frame HintGround(float width, float height) => new(width, height, Measures.RoundLarge)
    {
        Color = new SKColor(0xE00A1719),
        BorderColor = Palette.Brass.WithAlpha(0x90),
        ShadowColor = Palette.Shadow,
    };

    /// <summary>
    /// Stands 38 units below the row of tools, which MatchArrangement puts at -338.
    /// </summary>
    static DisplayObject Profiler()
    {
        var label = new Label { Style = Typography.Caption, Color = Palette.Mist };
        return new DisplayObject("Profiler") { Y = -376, Components = { label, new PhysicProfilerView(label) } };
    }

    /// <summary>
    /// Starts inactive, and MatchArrangement skips it while it is. The labels get neither text nor
    /// place here; TipView receives them together with the box.
    /// </summary>
    static DisplayObject Tip()
    {
        var box = HintGround(600, 84);
        var goal = new Label { Style = Typography.Body, Color = Palette.BrassLight };
        var hint = new Label { Style = Typography.Small, Color = Palette.Ivory };
        return new DisplayObject("Tip")
        {
            IsActive = false,
            Components = { box, new TipView(box, goal, hint) },
            Children = { new("Goal") { Components = { goal } }, new("Hint") { Components = { hint } } },
        };
    }
}
