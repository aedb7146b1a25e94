using Zorvanta.Contract.Players;
using Zorvanta.Game.Account;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// What the buttons beside other players and on their profiles do. Subsystems bring theirs when they start:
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

    /// <summary>None for the player at this device.</summary>
    public IEnumerable<PlayerAction> For(Player player) =>
        IsMe(player) || player.IsGone ? []
        : all.Where(action => (action.IsForBlocked || !IsBlocked(player)) && action.IsPossible(player));

    /// <summary>For an opponent; whoever has no name yet isn't asked for one during the match.</summary>
    public IEnumerable<PlayerAction> AtTable(Player player) =>
        session.Player?.IamAnyKindGuest() == false ? For(player).Where(action => action.IsAtTable) : [];

    public bool IsMe(Player player) => player.Is(session.Player);

    /// <summary>Somebody has pressed a player in a list.</summary>
    public void Offer(Player player)
    {
        if (IsMe(player)) notifications.Toast(Trans.UserProfile.DoubleClickToProfile);
        else if (player.IsGone) OpenProfile(player);
        else Offer(player, For(player).Where(action => action.IsInLists));
    }

    /// <summary>Shows some of the actions beside the pointer.</summary>
    public void Offer(Player player, IEnumerable<PlayerAction> actions) => panelLoader.Go<UserButtonsView>(
        new NoAnimationNoHidePrevPanelLoaderModel(UserButtonsView.RESOURCES_NAME)).BindPlayer(player, [.. actions]);

    /// <summary>Somebody has pressed a player twice: the second press would close what the first has opened.</summary>
    public void OfferAgain(Player player)
    {
        if (!IsMe(player)) return;
        notifications.ForceCloseToast();
        OpenProfile(player);
    }

    public void OpenProfile(Player player) =>
        panelLoader.Go<UserProfileView>(new AlphaPanelLoaderModel(UserProfileView.RESOURCES_NAME)).BindPlayer(player);

    /// <summary>Makes somebody the player's friend.</summary>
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

    /// <summary>Whoever has no name yet is asked for one first; then it goes on, unless he is the player himself.</summary>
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
