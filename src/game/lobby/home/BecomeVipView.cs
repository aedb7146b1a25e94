/*
 * Builds the pop-up that lists the advantages of being a VIP, with one button to dismiss it and
 * one that leads on to the VIP place of the HomeMenu. Build assembles the window and attaches the
 * view last; the buttons hold only the view's methods, which use the injected services when they
 * are clicked.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Follows an advertisement: VIPs have other advantages, too, and this leads to all of them.</summary>
public sealed class BecomeVipView : View
{
    public const string RESOURCES_NAME = "Home/Become Vip Panel";

    const float Width = 680, Height = 600, CrownY = 152, RowHeight = 62, FirstRowY = 62;

    /// <summary>
    /// The texts are functions, so a row asks for its translation when it is drawn up, not when
    /// this class is first used.
    /// </summary>
    static readonly (string Icon, Func<string> Text)[] Advantages =
    [
        (Icons.Coin, () => Trans.DailyCoins.UPGRADE_TO_VIP),
        (Icons.Ranking, () => Trans.VIP_Shop.explanation_limitpoints),
        (Icons.Cue, () => Trans.VIP_Shop.explanation_vipelements),
        (Icons.Chat, () => Trans.VIP_Shop.explanation_public_chat),
    ];

    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public HomeMenu Menu { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new BecomeVipView();
        var panel = Surfaces.PopUp(() => Trans.UserProfile.UPGRADE_TO_VIP, Width, Height, out var window);
        var rays = new DisplayObject("Rays")
        {
            Components = { new Rays { Width = 380, Height = 380, Color = Palette.BrassLight } },
        };
        window.With(
            Surfaces.OnCloth(Width, Height, rays.At(0, CrownY)),
            Icons.Create(Icons.Crown, 100, Palette.BrassLight).At(0, CrownY));
        // Rows go downwards in steps of 62 from 62, so the four of them are at 62, 0, -62 and
        // -124, above the buttons at -230.
        for (int i = 0; i < Advantages.Length; i++) window.Add(CreateRow(i)).At(0, FirstRowY - i * RowHeight);
        window.Add(Layout.Row(Measures.Gap,
            Buttons.Quiet(() => Trans.HomeButtons.no_opinion, view.Close, 250),
            Buttons.Primary(() => Trans.VIP_Shop.about_vip, view.BuyVip, 250, Icons.Crown))).At(0, -230);
        return panel.With(view);
    }

    static DisplayObject CreateRow(int index)
    {
        // Measured from the window's centre: left is 60 - 340 = -280 and textX is -246. The text
        // may be 340 + 246 - 40 = 546 wide, so it ends 40 before the right edge.
        const float left = 60 - Width / 2, textX = left + 34;
        var (icon, text) = Advantages[index];
        return new DisplayObject("Advantage").With(
            Icons.Create(icon, 30, Palette.BrassLight).At(left, 0),
            Texts.Create(text, Typography.Body, Palette.Ivory, Width / 2 - textX - 40, TextAlign.Left).At(textX, 0));
    }

    void Close() => PanelLoader.Back();

    void BuyVip()
    {
        // Back doesn't name a panel, so it has to come before Open, which may bring up another
        // one. If the menu doesn't have the VIP place, Open does nothing and the pop-up just
        // closes.
        Close();
        Menu.Open(HomePlace.Vip);
    }
}
