using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>
/// The profile of a player: their data, rankings, friends and cue. Below are buttons with the actions for the
/// player or, on the own profile, for oneself.
/// </summary>
public sealed class UserProfileView : View
{
    public const string RESOURCES_NAME = "User Profile Panel";

    [Inject] public ISession Session { get; set; } = null!;
    [Inject] public PlayerInfoProvider Players { get; set; } = null!;
    [Inject] public HighscoreProvider Highscores { get; set; } = null!;
    [Inject] public PlayerInfoManager Acquaintances { get; set; } = null!;
    [Inject] public RelationshipProvider Relationships { get; set; } = null!;
    [Inject] public RelationshipManager OwnRelationships { get; set; } = null!;
    [Inject] public IPanelLoader PanelLoader { get; set; } = null!;
    [Inject] public PlayerActions Actions { get; set; } = null!;

    public required PlayerInSight Sight { get; init; }
    public required UserProfileDataView DataView { get; init; }
    public required UserProfileRankingView RankingView { get; init; }
    public required UserProfileFriendsSummaryView FriendsView { get; init; }
    public required UserProfileButtonsView ButtonsView { get; init; }

    /// <summary>The player shown.</summary>
    public Player? Player { get; private set; }

    [PostConstruct]
    public void Init()
    {
        Listen(OwnRelationships.Changed, UpdateRelationships);
        Listen(Acquaintances.Updated, UpdatePlayerInfo);
        Listen(Session.PlayerChanged, () =>
        {
            if (Session.Player is { } me) UpdatePlayerInfo(me);
        });
    }

    /// <summary>Shows the known data at once, and updates it when the server answers.</summary>
    public void BindPlayer(Player player)
    {
        Render(player);
        Players.RequestPlayerInfoList([player.UserId], found =>
        {
            if (IsDestroyed) return;
            Render(found[0]);
            Highscores.RequestRanking(found[0], ranking => IfOpen(() => RankingView.BindRanking(ranking, found[0].Points > 0)));
            Relationships.RequestPlayerFriendIds(found[0], ids => IfOpen(() => FriendsView.BindFriends(ids)));
        }, PlayerInfoManager.NEW_TERM_DATA);
    }

    public void ShowFriends(IReadOnlyList<string> ids)
    {
        var panel = PanelLoader.Go<UsersOnlineView>(new AlphaPanelLoaderModel(UsersOnlineView.RESOURCES_NAME));
        if (Actions.IsMe(Player!)) panel.Show(UsersOnlineView.Friends);
        else panel.ShowFriendsOf(Player!, ids);
    }

    public void ShowBlockedPlayers() => PanelLoader.Go<UsersOnlineView>(
        new AlphaPanelLoaderModel(UsersOnlineView.RESOURCES_NAME)).Show(UsersOnlineView.Blocked);

    public void ShowHistoryMatches() => PanelLoader.Go<MatchesListView>(
        new AlphaPanelLoaderModel(MatchesListView.RESOURCES_NAME)).SetAsHistory();

    public void ShowMedals() => PanelLoader.Go<UserProfileMedalsView>(
        new AlphaPanelLoaderModel(UserProfileMedalsView.RESOURCES_NAME)).ShowMedals(Player!.RankingMedals);

    void UpdatePlayerInfo(Player player)
    {
        if (player.UserId == Player?.UserId) Render(player);
    }

    /// <summary>Updates the buttons and the friends after a change of the player's friends or blocked players.</summary>
    void UpdateRelationships()
    {
        if (Player == null) return;
        ButtonsView.BindPlayer(Player);
        if (Actions.IsMe(Player)) FriendsView.BindFriends(Session.Player!.FriendsIds);
    }

    void Render(Player player)
    {
        Player = Sight.Player = player;
        DataView.BindPlayer(player);
        RankingView.BindMedals(player.RankingMedals.Count);
        ButtonsView.BindPlayer(player);
    }

    /// <summary>Runs an action unless the profile was closed before the answer arrived.</summary>
    void IfOpen(Action show)
    {
        if (!IsDestroyed) show();
    }
}
