using Zorvanta.Contract.Players;
using Zorvanta.Game.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// The actions that lists and profiles offer for other players. Subsystems add theirs when they start:
/// <c>services.Get&lt;PlayerActions&gt;().Add(new(Icons.Chat, _ => Trans.UserProfile.CHAT, chat.StartPrivateChat))</c>.
/// </summary>
public sealed class PlayerActions
{
    readonly List<PlayerAction> all = [];

    readonly ISession session;
    readonly RelationshipManager relationships;
    readonly RelationshipProvider friendships;
    readonly LiveRegisterLauncher liveRegister;
    readonly INotificationPanelLauncher notifications;
    readonly ISmartfoxServerMediator server;
    readonly IPanelLoader panelLoader;

    public PlayerActions(
        ISession session, RelationshipManager relationships, RelationshipProvider friendships,
        LiveRegisterLauncher liveRegister, INotificationPanelLauncher notifications, ISmartfoxServerMediator server,
        IPanelLoader panelLoader)
    {
        (this.session, this.relationships, this.friendships) = (session, relationships, friendships);
        this.liveRegister = liveRegister;
        (this.notifications, this.server, this.panelLoader) = (notifications, server, panelLoader);
        Add(new(Icons.User, _ => Trans.UserProfile.SEE_PROFILE, OpenProfile)
        { IsOnProfile = false, IsForBlocked = true });
        Add(new(Icons.AddFriend, _ => Trans.UserProfile.ADD_AS_FRIEND, Befriend)
        { IsPossible = player => !IsFriend(player), IsAtTable = true });
        Add(new(Icons.RemoveFriend, _ => Trans.UserProfile.REMOVE_AS_FRIEND,
            player => relationships.RemoveFriendsToSessionPlayer(player))
        { IsPossible = IsFriend, IsAtTable = true });
        Add(new(Icons.Block, _ => Trans.UserProfile.BLOCK,
            player => AsMember(player, other => relationships.BlockPlayersToSessionPlayer(other)))
        { IsInLists = false });
        Add(new(Icons.Block, _ => Trans.UserProfile.UNBLOCK, player => relationships.UnblockPlayersToSessionPlayer(player))
        { IsPossible = IsBlocked, IsForBlocked = true, IsAtTable = true });
        Add(new(Icons.Warning, _ => Trans.UserProfile.DENOUNCE, player => AsMember(player, Report))
        { IsInLists = false, IsForBlocked = true });
    }

    public void Add(PlayerAction action) => all.Add(action);

    /// <summary>Returns the actions possible with a player. There are none for the player at this computer.</summary>
    public IEnumerable<PlayerAction> For(Player player) =>
        IsMe(player) || player.IsGone ? []
        : all.Where(action => (action.IsForBlocked || !IsBlocked(player)) && action.IsPossible(player));

    /// <summary>
    /// Returns the actions possible with an opponent. Guests get none, because they would have to register first.
    /// </summary>
    public IEnumerable<PlayerAction> AtTable(Player player) =>
        session.Player?.IamAnyKindGuest() == false ? For(player).Where(action => action.IsAtTable) : [];

    public bool IsMe(Player player) => player.Is(session.Player);

    /// <summary>Handles a click on a player in a list.</summary>
    public void Offer(Player player)
    {
        if (IsMe(player)) notifications.Toast(Trans.UserProfile.DoubleClickToProfile);
        else if (player.IsGone) OpenProfile(player);
        else Offer(player, For(player).Where(action => action.IsInLists));
    }

    /// <summary>Shows actions in a bubble beside the pointer.</summary>
    public void Offer(Player player, IEnumerable<PlayerAction> actions) => panelLoader.Go<UserButtonsView>(
        new NoAnimationNoHidePrevPanelLoaderModel(UserButtonsView.RESOURCES_NAME)).BindPlayer(player, [.. actions]);

    /// <summary>
    /// Handles a double click, which opens the player's own profile. For others, the first click has already shown the actions.
    /// </summary>
    public void OfferAgain(Player player)
    {
        if (!IsMe(player)) return;
        notifications.ForceCloseToast();
        OpenProfile(player);
    }

    public void OpenProfile(Player player) =>
        panelLoader.Go<UserProfileView>(new AlphaPanelLoaderModel(UserProfileView.RESOURCES_NAME)).BindPlayer(player);

    /// <summary>Adds a friend.</summary>
    public void Befriend(Player player) => AsMember(player, other =>
    {
        relationships.AddFriendsToSessionPlayer(other);
        if (!IsFriend(other)) return;
        friendships.RequestPlayerFriendIds(other, ids => notifications.Toast(Trans.Vars(
            ids.Contains(session.Player?.UserId) ? Trans.UserProfile.friend_mutual : Trans.UserProfile.friend_added,
            ("name", other.ShownName()))));
    });

    bool IsFriend(Player player) => session.Player?.IsFriend(player.UserId) == true;

    bool IsBlocked(Player player) => session.Player?.IsBlocked(player.UserId) == true;

    void Report(Player player) => notifications.Message(Trans.UserProfile.denounce_title, reason =>
    {
        if (string.IsNullOrWhiteSpace(reason)) return;
        server.RequestReportPlayer(new ReportPlayerRequest { ReportedId = player.UserId, Reason = reason });
        notifications.Toast(Trans.UserProfile.report_sent);
    });

    /// <summary>
    /// Runs an action that needs a registered player. Guests are asked to register first. If they log in as the other player
    /// instead, nothing happens.
    /// </summary>
    void AsMember(Player player, Action<Player> act)
    {
        if (session.Player?.IamAnyKindGuest() == false) act(player);
        else liveRegister.LaunchLiveRegister(wish: ActOnOther);

        void ActOnOther()
        {
            if (!IsMe(player)) act(player);
        }
    }
}
