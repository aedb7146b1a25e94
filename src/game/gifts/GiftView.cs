using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>A box that opens by itself, and a button to what was in it.</summary>
public sealed class GiftView : View
{
    public const string RESOURCES_NAME = "Home/Gift Panel";

    const string Atlas = "gifts";
    const float Width = 560, Height = 520, BoxY = 36, Treasure = 92, OpeningDelay = 0.45f;

    Action accepted = () => { };

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public IFXManager FxManager { get; set; } = null!;

    public required DisplayObject Window { get; init; }
    public required DisplayObject Box { get; init; }

    public static DisplayObject Build()
    {
        var box = new DisplayObject("Box")
        {
            Y = BoxY,
            Children =
            {
                new("Rays") { Y = 40, Components = { new Rays { Width = 380, Height = 380, Color = Palette.BrassLight } } },
                new("Inside")
                {
                    Components =
                    {
                        new Frame(Treasure, Treasure, Treasure / 2)
                        {
                            Color = Palette.BrassLight, BottomColor = Palette.Brass, BorderColor = Palette.Ivory, BorderWidth = 3,
                        },
                    },
                },
                new("Bottom") { Y = -40, Components = { new Sprite(Atlas, "box") { Width = 180, Height = 117 } } },
                new("Lid") { Y = 26, Components = { new Sprite(Atlas, "lid") { Width = 198, Height = 86 } } },
            },
        };
        var panel = Surfaces.PopUp(() => "", Width, Height);
        var window = panel.Find("Window")!;
        var view = new GiftView { Window = window, Box = box };
        window.With(
            Surfaces.OnCloth(Width, Height, box),
            Texts.Create(() => "", Typography.Body, Palette.Ivory, Width - 100).Named("Message").At(0, -124),
            Buttons.Primary(() => Trans.Slots.FREE_COINS_HOME_PANEL_BUTTON, view.Accept, 300).With(new EnterButton()).At(0, -200));
        return panel.With(view);
    }

    /// <param name="icon">What is in the box.</param>
    /// <param name="accept">Leads to it.</param>
    public void Show(string icon, Func<string> title, Func<string> message, Action accept)
    {
        accepted = accept;
        Window.Find("Title")!.Get<LocalizedText>()!.Text = title;
        Window.Find("Message")!.Get<LocalizedText>()!.Text = message;
        var (inside, lid, rays) = (Box.Find("Inside")!, Box.Find("Lid")!, Box.Find("Rays")!);
        inside.Add(icon == Icons.Coin ? Icons.Create(icon, Treasure) : Icons.Create(icon, 56, Palette.Ink));

        Box.Scale = 0.6f;
        Box.ScaleTo(1, Motion.Long, Ease.OutBack);
        (inside.Y, inside.Scale, rays.Scale) = (-40, 0.6f, 0);
        inside.MoveTo(0, 72, Motion.Long, Ease.OutBack).Delay = OpeningDelay;
        inside.ScaleTo(1, Motion.Long, Ease.OutBack).Delay = OpeningDelay;
        rays.ScaleTo(1, Motion.Long, Ease.OutBack).Delay = OpeningDelay;
        rays.RotateTo(-120, 6, Ease.OutQuad).Delay = OpeningDelay;
        lid.MoveTo(118, -48, Motion.Long, Ease.OutQuad).Delay = OpeningDelay;
        lid.RotateTo(-24, Motion.Long, Ease.OutQuad).Delay = OpeningDelay;
        FxManager.Play(FXConst.LEVEL_UP, 0.5f, unique: true);
    }

    public void Accept()
    {
        PanelLoader.Back();
        accepted();
    }
}
