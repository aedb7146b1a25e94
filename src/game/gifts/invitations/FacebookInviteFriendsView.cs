/*
 * Lets the player pick Facebook friends page by page, sends them an invitation and shows the
 * awards for it. The constructor lays out the panel before the services are injected, so Init and
 * Render fill in the texts that start empty. BindFriends stores the friends and those already
 * invited, and Render redraws the panel from these lists, the page and each friend's isSelected.
 * Paging and selecting change that state and call Render again. InviteSelectedFriends sends the
 * choice; a reward signalled by Gifts leads to ShowAwards, which finally closes the panel.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>
/// Invites Facebook friends and shows what the player gets for it. Facebook returns a list of friends only to few applications.
/// Without it, the player chooses them in Facebook's own dialog.
/// </summary>
public sealed class FacebookInviteFriendsView : View
{
    public const string RESOURCES_NAME = "Home/Facebook Invite Friends Panel";

    const int Columns = 2, Rows = 6;

    /// <summary>The limit that Facebook sets for the recipients of one invitation.</summary>
    const int MostRecipients = 50;

    /// <summary>
    /// Both columns keep the distance Side from the panel's middle: LeftX puts the left edge of the
    /// awards at -Side, RightX puts the right edge of the friends at +Side.
    /// </summary>
    const float Width = 940, Height = 668, Side = Width / 2 - Surfaces.Rail - 24, HeadY = 214, FootY = -268;
    const float LeftX = FacebookAwardView.Width / 2 - Side, RightWidth = 554, RightX = Side - RightWidth / 2;

    /// <summary>Seconds to wait for the second award after the first, to show both together.</summary>
    const float AwardCheck = 0.5f;

    /// <summary>Seconds for which the flying coins are shown.</summary>
    const float AwardDisplay = 2;

    /// <summary>
    /// One view for each of the 12 places on a page. Turning the page binds other friends to the
    /// same views.
    /// </summary>
    readonly FacebookFriendView[] friends;
    readonly FacebookAwardView[] awards;
    readonly DisplayObject friendList, friendChoice, inviteButton, nextButton, prevButton;
    readonly DisplayObject coinParticles = CoinBurst.Create();
    readonly FormOptionView checkboxSelectAll;
    readonly LocalizedText registerAwardsLabel, invitedUsers;
    readonly Label pageNumber = new() { Style = Typography.Number, Color = Palette.Ivory };

    IReadOnlyList<FacebookInvitableFriend> invitableFriends = [];
    FacebookInvitedUsers alreadyInvitedFriends = new();
    int page;
    /// <summary>
    /// Set with the first display of awards and not reset, because the panel closes after it. Until
    /// then it blocks further invitations and a second burst of coins.
    /// </summary>
    bool isShowingAwards;

    FacebookInviteFriendsView(DisplayObject panel)
    {
        friends = [.. Enumerable.Range(0, Columns * Rows).Select(_ => FacebookFriendView.Create().Get<FacebookFriendView>()!)];
        awards = [.. GiftType.InvitationAwards.Select(award => FacebookAwardView.Create(award).Get<FacebookAwardView>()!)];
        // A click on one friend changes the number of recipients, so the caption and the checkbox
        // must be drawn again.
        foreach (var friend in friends) friend.Toggled = Render;
        var selectAll = Choices.CheckBox(
            () => Trans.Marketing.facebook_select_all, isOn: true, _ => ToggleSelectAllFriends(), FacebookFriendView.Width);
        checkboxSelectAll = selectAll.Get<FormOptionView>()!;
        prevButton = Buttons.Icon(Icons.Left, () => TurnPage(-1), Measures.SmallButtonHeight, ButtonLook.Quiet);
        nextButton = Buttons.Icon(Icons.Right, () => TurnPage(1), Measures.SmallButtonHeight, ButtonLook.Quiet);
        friendList = new DisplayObject("Friends") { X = RightX }.With(
            selectAll.At((FacebookFriendView.Width - RightWidth) / 2, HeadY),
            prevButton.At(RightWidth / 2 - 165, HeadY),
            new DisplayObject("Page") { X = RightWidth / 2 - 94, Y = HeadY, Components = { pageNumber } },
            nextButton.At(RightWidth / 2 - 23, HeadY));
        for (int i = 0; i < friends.Length; i++)
        {
            // The column factor is -0.5 or 0.5, which sets the cards flush with both edges of the
            // right side. The division drops the remainder: i = 5 is the right card of the third
            // row.
            friendList.Add(friends[i].Object).At(
                (i % Columns - 0.5f) * (RightWidth - FacebookFriendView.Width),
                150 - i / Columns * (FacebookFriendView.Height + Measures.Near));
        }
        // Takes the same place as the friend list. Render activates one of the two.
        friendChoice = CreateChoice().At(RightX, 9);
        inviteButton = Buttons.Primary(() => "", InviteSelectedFriends, RightWidth, Icons.Friends)
            .With(new ProtectDoubleClickView()).At(RightX, FootY);
        var info = Texts.Create(() => "", Typography.Body, Palette.Ivory, FacebookAwardView.Width).At(LeftX, 182);
        var count = Texts.Line(() => "", Typography.Body, Palette.Ivory, FacebookAwardView.Width).At(LeftX, FootY);
        (registerAwardsLabel, invitedUsers) = (info.Get<LocalizedText>()!, count.Get<LocalizedText>()!);
        panel.With(info, count, friendList, friendChoice, inviteButton);
        for (int i = 0; i < awards.Length; i++)
            panel.Add(awards[i].Object).At(LeftX, 33 - i * (FacebookAwardView.Height + Measures.Gap));
        panel.Add(coinParticles).At(LeftX, 0);
    }

    [Inject] public IFacebookGateaway Facebook { get; set; } = null!;
    [Inject] public ISFSConfig Config { get; set; } = null!;
    [Inject] public ISmartfoxServerMediator Server { get; set; } = null!;
    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public ILoaderPanelLauncher Loader { get; set; } = null!;
    [Inject] public INotificationPanelLauncher Notifications { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public UserGiftRequestManager Gifts { get; set; } = null!;
    [Inject] public GiftPanels Panels { get; set; } = null!;

    public static DisplayObject Build()
    {
        // The constructor adds its widgets to this panel; the view itself is then attached to the
        // same panel.
        var panel = Surfaces.Panel(() => Trans.Marketing.invite_friends, Width, Height);
        return panel.With(new FacebookInviteFriendsView(panel));
    }

    [PostConstruct]
    public void Init()
    {
        registerAwardsLabel.Text = () => Trans.Vars(
            Trans.Marketing.facebook_register_friends_awards_info, ("game", Trans.GameTitle(Config.ZoneName())));
        Listen(Gifts.InvitationsRewarded, () => Object.After(AwardCheck, ShowAwards));
    }

    /// <param name="invitableFriends">Empty if Facebook doesn't return them.</param>
    public void BindFriends(IReadOnlyList<FacebookInvitableFriend> invitableFriends, FacebookInvitedUsers alreadyInvitedFriends)
    {
        (this.invitableFriends, this.alreadyInvitedFriends, page) = (invitableFriends, alreadyInvitedFriends, 0);
        // The page was set to 0 together with the lists, since new friends may fill fewer pages
        // than the old ones did.
        Render();
    }

    /// <summary>Creates what is shown in place of the friends if Facebook doesn't return them.</summary>
    static DisplayObject CreateChoice()
    {
        const float height = 458, faceY = 66;
        return Surfaces.Bed(RightWidth, height, Measures.Round).With(
            Face("Ida", 104).At(-104, faceY), Face("Rafael", 104).At(104, faceY), Face("Lucia", 136).At(0, faceY),
            Texts.Create(() => Trans.Marketing.facebook_choose_friends, Typography.Body, Palette.Ivory, RightWidth - 100)
                .At(0, -84));

        static DisplayObject Face(string name, float size) => Portraits.Face(size, HouseAvatar.Create(name));
    }

    void Render()
    {
        // Rounds up: 25 friends give (25 + 11) / 12 = 3 pages, and no friends give 11 / 12 = 0,
        // which switches to the choice in Facebook's dialog.
        int pages = (invitableFriends.Count + friends.Length - 1) / friends.Length;
        // Places after the last friend get null. With 25 friends, the third page binds friend 24
        // to the first view and null to the other 11.
        for (int i = 0; i < friends.Length; i++)
            friends[i].BindFriend(invitableFriends.ElementAtOrDefault(page * friends.Length + i));
        friendList.IsActive = pages > 0;
        friendChoice.IsActive = pages == 0;
        prevButton.IsActive = page > 0;
        nextButton.IsActive = page < pages - 1;
        pageNumber.Object.IsActive = pages > 1;
        pageNumber.Text = $"{page + 1} / {pages}";
        // Counts what one invitation would really take, so the caption never promises more than
        // MostRecipients even if more friends are selected.
        int selected = FindRecipients().Count;
        checkboxSelectAll.IsOn = selected > 0;
        inviteButton.SetCaption(() =>
            selected > 0 ? Trans.Marketing.facebook_invite_selected(selected) : Trans.Marketing.facebook_choose_and_invite);
        int invited = alreadyInvitedFriends.Ids.Count;
        invitedUsers.Object.IsActive = invited > 0;
        invitedUsers.Text = () => Trans.Vars(
            Trans.Marketing.facebook_friends_count, ("friends", MyUtils.NumberToPoints(invited)));
        foreach (var award in awards) award.Render(invited, Session.Player);
    }

    void TurnPage(int by)
    {
        // There is no check of the range here: Render hides the button that would lead past the
        // first or last page.
        page += by;
        Render();
    }

    /// <summary>Selects or deselects the friends on all pages.</summary>
    void ToggleSelectAllFriends()
    {
        // One friend who isn't selected is enough to select all; only a complete selection is
        // cleared. With 3 of 20 selected, a click selects all 20, although the checkbox is already
        // on.
        bool isSelected = !invitableFriends.All(friend => friend.isSelected);
        foreach (var friend in invitableFriends) friend.isSelected = isSelected;
        Render();
    }

    void InviteSelectedFriends()
    {
        if (isShowingAwards) return;
        // A list of its own, because the callback runs later and must deselect exactly the friends
        // who were sent, whatever has been selected since. It is empty if nobody is selected, and
        // the call is made all the same.
        var recipients = FindRecipients();
        Facebook.InviteFriends(recipients.Select(friend => friend.id), invitation =>
        {
            if (invitation == null)
            {
                Notifications.Toast(Trans.Marketing.facebook_nobody_invited);
                return;
            }
            // So that the next invitation goes to the others.
            foreach (var friend in recipients) friend.isSelected = false;
            // Stays until Facebook answers with the invited friends. Hiding it comes first in that
            // answer, so it also goes away when the answer is null or the panel is already closed.
            Loader.Show();
            Server.SubmitFacebookInvite(invitation);
            // The server answers when Facebook has confirmed the invitation.
            Facebook.InvitedFriends(invited =>
            {
                Loader.Hide();
                // Null leaves the old count and awards on display. Otherwise everything is bound
                // anew, which also returns to the first page.
                if (invited != null && !IsDestroyed) BindFriends(invitableFriends, invited);
            });
        });
    }

    /// <summary>
    /// Takes the first ones in the order of the list. Of 120 selected friends, 50 are sent first;
    /// these are then deselected, so the next two invitations take 50 and 20.
    /// </summary>
    List<FacebookInvitableFriend> FindRecipients() =>
        [.. invitableFriends.Where(friend => friend.isSelected).Take(MostRecipients)];

    void ShowAwards()
    {
        // Comes before the check, so that an award arriving while the coins fly is still drawn,
        // without a second burst or a second closing.
        Render();
        if (isShowingAwards) return;
        isShowingAwards = true;
        CoinBurst.Start(coinParticles);
        // If the player closes the panel before, the lobby tells them about the coins.
        Object.After(AwardDisplay, () =>
        {
            // The coins are taken when the display ends, not when it starts. Until then they
            // remain with Gifts.
            Panels.ShowInvitationCoins(Gifts.TakeInvitationCoins());
            PanelLoader.Close(Object);
        });
    }
}
