/*
 * Offers one of two contents in the same pop-up: a button to link Facebook, or the ways to earn
 * coins once it is linked. The constructor builds both, Build places them in the window, and
 * Render switches between them whenever the session's player changes. Inviting friends leads
 * through two Facebook requests to another panel, while a rewarded video ends in a burst of coins
 * here.
 */
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Economy;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>Ways to coins without playing: the player links their Facebook profile, and then invites friends.</summary>
public sealed class FreeCoinsView : View
{
    public const string RESOURCES_NAME = "Home/Free Coins Panel";

    /// <summary>
    /// Inner is what remains of the width after the rail and the margin on both sides. The ways are
    /// laid out from it.
    /// </summary>
    const float Width = 600, Height = 520, Inner = Width - 2 * (Surfaces.Rail + Measures.Margin);
    const float WayHeight = 92, WaysY = -66, CoinY = 88;

    readonly DisplayObject bindFacebookContainer, chooseActionPanel, coinParticles;

    FreeCoinsView()
    {
        coinParticles = CoinBurst.Create().At(0, CoinY);
        bindFacebookContainer = new DisplayObject("Link Facebook").With(
            Texts.Create(() => Trans.Marketing.free_coins_link_facebook, Typography.Body, Palette.Ivory, Inner).At(0, -70),
            Buttons.Primary(() => Trans.Login.live_confirm_account_facebook_button, BindFacebookAccount, 360, Icons.Friends)
                .With(new ProtectDoubleClickView()).At(0, -168));
        // The two ways stand below each other: the second is lower by the height of one and a gap,
        // at -66 - 92 - Gap.
        chooseActionPanel = new DisplayObject("Ways").With(Texts.SetAlike(
            Way(Icons.Friends, () => Trans.Marketing.invite_friends, () => Trans.Marketing.invite_friends_info, InviteFriends)
                .At(0, WaysY),
            Way(Icons.Play, () => Trans.Marketing.watch_video, () => Trans.Marketing.watch_video_info, ShowVideo)
                .At(0, WaysY - WayHeight - Measures.Gap)));
    }

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public IAdsManager AdsManager { get; set; } = null!;
    [Inject] public IFacebookGateaway Facebook { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;

    public static DisplayObject Build()
    {
        var view = new FreeCoinsView();
        var panel = Surfaces.PopUp(() => Trans.Slots.free_coins, Width, Height, out var window);
        var rays = new DisplayObject("Rays")
        {
            Components = { new Rays { Width = 420, Height = 420, Color = Palette.BrassLight } },
        };
        window.With(
            Surfaces.OnCloth(Width, Height, rays.At(0, CoinY)),
            Icons.Create(Icons.Coin, 112).At(0, CoinY),
            view.coinParticles, view.bindFacebookContainer, view.chooseActionPanel);
        return panel.With(view);
    }

    [PostConstruct]
    public void Init()
    {
        // The listener covers only later changes, so the first state has to be rendered right
        // after it.
        Listen(Session.PlayerChanged, Render);
        Render();
    }

    void Render()
    {
        // Without a player the comparison with null is false, so a missing player counts as not
        // linked, just like an empty token.
        bool isLinked = Session.Player?.FacebookBusinessToken.Length > 0;
        bindFacebookContainer.IsActive = !isLinked;
        chooseActionPanel.IsActive = isLinked;
    }

    static DisplayObject Way(string icon, Func<string> title, Func<string> text, Action clicked)
    {
        // Positions count from the middle of the button, so -Inner / 2 is its left edge. The text
        // starts 84 units from there, past the icon centred at 44, and leaves 50 units on the
        // right for the arrow.
        const float textX = 84 - Inner / 2, textWidth = Inner - 84 - 50;
        return Buttons.Surface(
            new Frame(Inner, WayHeight, Measures.Round) { Color = new(0x48000000), BorderColor = Palette.Edge }, clicked,
            Icons.Create(icon, 36, Palette.BrassLight).At(44 - Inner / 2, 0),
            Texts.Line(title, Typography.Heading, Palette.Ivory, textWidth, TextAlign.Left).At(textX, 16),
            Texts.Line(text, Typography.Small, Palette.Mist, textWidth, TextAlign.Left).At(textX, -18),
            Icons.Create(Icons.Right, 24, Palette.Faint).At(Inner / 2 - 28, 0)).With(new ProtectDoubleClickView());
    }

    /// <summary>
    /// Nothing is switched here. The other content appears when the session reports a changed
    /// player.
    /// </summary>
    void BindFacebookAccount() => Facebook.BindFacebookAccount();

    /// <summary>
    /// The coins fly only when the first callback runs; the second one tells the player that there
    /// is no video.
    /// </summary>
    void ShowVideo() => AdsManager.ShowRewarded(
        () => CoinBurst.Start(coinParticles), () => Notifications.Toast(Trans.Marketing.video_not_available));

    void InviteFriends()
    {
        // The loader stays up across both requests, so each way out of the callbacks has to hide
        // it: the first when there is no answer about the friends already invited, the second as
        // soon as it is called, before it looks at its result.
        Loader.Show();
        Facebook.InvitedFriends(invited =>
        {
            if (invited == null)
            {
                Loader.Hide();
                return;
            }
            Facebook.GetInvitableFriends(friends =>
            {
                Loader.Hide();
                // The request was cancelled or refused, or the player has closed the panel.
                if (friends == null || !PanelLoader.HasPanel(RESOURCES_NAME)) return;
                // This panel is closed before the next one opens, so it isn't left beneath it. The
                // friends who can be invited and those already invited are then handed over
                // together.
                PanelLoader.Close(Object);
                PanelLoader.Go<FacebookInviteFriendsView>(new DefaultPanelLoaderModel(FacebookInviteFriendsView.RESOURCES_NAME))
                    .BindFriends(friends, invited);
            });
        });
    }
}
