/*
 * Shows a pop-up with a picture of the venue, a message and two buttons. Build creates the view
 * first, because the window takes its sprite and the buttons its methods, and then attaches it to
 * the panel. Show has to follow with a venue, as the sprite has no name until then.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>Tells the player that they can't win more points in a venue today. VIPs have no such limit.</summary>
public sealed class DailyPointsReachedView : View
{
    public const string RESOURCES_NAME = "Home/Daily Points Panel";

    const float Width = 620, Height = 520;

    readonly Sprite venueSprite = new(VenueAtlas.Name, "") { Width = 300, Height = 180 };

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public HomeMenu Menu { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new DailyPointsReachedView();
        var panel = Surfaces.PopUp(() => Trans.DailyCoins.MAX_DAILY_POINTS_REACHED, Width, Height, out var window);
        window.With(
            new DisplayObject("Room") { Y = 76, Components = { view.venueSprite } },
            Texts.Create(() => Trans.DailyCoins.max_daily_points_reached_text, Typography.Body, Palette.Ivory, Width - 100)
                .At(0, -64),
            new DisplayObject("Buttons")
            {
                Y = -186,
                Components = { new Stack { IsHorizontal = true, Gap = Measures.Gap } },
                Children =
                {
                    Buttons.Quiet(() => Trans.VIP_Shop.about_vip, view.ShowVip, 250, Icons.Crown),
                    Buttons.Primary(() => Trans.Buttons.ACCEPT, view.Close, 250).With(new EnterButton()),
                },
            });
        return panel.With(view);
    }

    /// <summary>
    /// Translates the venue into the name of its picture in the atlas, so callers pass the venue's
    /// own name.
    /// </summary>
    public void Show(string venue) => venueSprite.Name = VenueAtlas.RoomOf(venue);

    public void Close() => PanelLoader.Back();

    public void ShowVip()
    {
        // Going back comes first, while this panel is still the one in front, and only then does
        // the menu move on.
        Close();
        Menu.Open(HomePlace.Vip);
    }
}
