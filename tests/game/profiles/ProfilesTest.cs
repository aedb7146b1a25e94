using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Account;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Profiles;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Profiles;

public sealed class ProfilesTest
{
    [Fact]
    public void AnEmptyListOffersWhatToDoNext()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Click(Trans.UserProfile.FRIENDS);
        anna.WaitToRead(Trans.UserProfile.no_friends);
        // The panel slides in from below.
        anna.Run(1);
        anna.Click(Trans.UserProfile.find_players);
        anna.RunUntil(() => !anna.Reads(Trans.UserProfile.no_friends) && anna.Reads("Anna"), "list of players");
        anna.Run(0.5);
        Close(anna, 1);

        anna.Click(Trans.HomeButtons.HISTORY);
        anna.WaitToRead(Trans.MatchesList.no_matches);
        anna.Run(0.5);
        anna.Click(Trans.HomeButtons.PLAY);
        anna.WaitFor("CustomVenue");
    }

    [Fact]
    public void AnOpenListShowsThePlayersNewName()
    {
        using var game = new OnlineGame();
        game.WaitFor("Home");
        Open(game, HomePlace.PlayersOnline);
        game.Get<ISmartfoxServerMediator>().RequestChangeUsername(new() { NewUsername = "Hanna" });
        game.WaitToRead("Hanna");
    }

    [Fact]
    public void AfterAMatchTheOpponentCanBeLookedUpAddedAndBlocked()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        string annaId = Id(anna), benId = Id(ben);
        Play(anna, winner: "Ben", annaId, benId);

        Open(anna, HomePlace.History);
        Assert.True(anna.Reads($"{Trans.MatchesList.lost} 6:20"));
        anna.Click("Ben");
        anna.WaitToRead(Trans.MatchesList.MATCH_INFORMATION);
        anna.Run(0.5);
        Assert.True(anna.Reads("+1,000 pts.") && anna.Reads("+200 pts.") && anna.Reads("6:20"));
        Close(anna, 2);

        Open(anna, HomePlace.PlayersOnline);
        anna.Click("Ben");
        anna.Run(0.5);
        anna.Click(Trans.UserProfile.SEE_PROFILE);
        // Ben's place in the ranking is behind the 35 house players.
        anna.WaitToRead("#36");
        anna.Click(Trans.UserProfile.ADD_AS_FRIEND);
        // The second click of a double click falls on the next button.
        anna.Run(0.2);
        Assert.True(anna.Reads(Trans.UserProfile.REMOVE_AS_FRIEND));
        anna.Press();
        anna.Release();
        anna.Run(0.5);
        Assert.True(anna.Reads(Trans.UserProfile.REMOVE_AS_FRIEND));
        string news = Trans.Vars(Trans.UserProfile.friend_added, ("name", "Ben"));
        Assert.True(anna.Reads(news));
        Close(anna, 2);

        Open(anna, HomePlace.Ranking);
        Assert.True(anna.Reads("250"));
        anna.Click(Trans.Ranking.FILTER_FRIENDS);
        anna.WaitToRead("Ben");
        Close(anna, 1);

        Open(anna, HomePlace.Friends);
        anna.Click("Ben");
        anna.Run(0.5);
        anna.Click(Trans.UserProfile.SEE_PROFILE);
        anna.Run(1);
        anna.Get<PlayerActions>().For(Shown(anna)).Single(action => action.Icon == Icons.Block).Run(Shown(anna));
        anna.Run(0.5);
        Assert.Equal([benId], anna.Get<ISession>().Player!.BlockedIds);
        Assert.Empty(anna.Get<ISession>().Player!.FriendsIds);
        Assert.False(anna.Reads(Trans.UserProfile.ADD_AS_FRIEND));
        Assert.False(anna.Reads(Trans.UserProfile.CHAT));
        anna.Click(Trans.UserProfile.UNBLOCK);
        anna.Run(0.5);
        Assert.True(anna.Reads(Trans.UserProfile.ADD_AS_FRIEND));
        Assert.Empty(anna.Get<ISession>().Player!.BlockedIds);
    }

    [Fact]
    public void AMatchInWhichNobodyPlayedHasNoWinnerAndNoPoints()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        anna.BeginMatch(ben);
        anna.RunUntil(() => anna.Reads(Trans.Winner.MATCH_SUMMARY_TITLE), "result", atMost: 600);
        Assert.All(anna.Stage.Scene!.GetInTree<PlayerSummaryInfoView>(),
            seat => Assert.Equal("1", seat.Badge.GetInTree<Label>().Single().Text));

        anna.Run(1);
        anna.Click(Trans.Buttons.GO_TO_HOME);
        anna.WaitFor("Home");
        Open(anna, HomePlace.History);
        anna.Click("Ben");
        anna.WaitToRead(Trans.MatchesList.MATCH_INFORMATION);
        anna.Run(0.5);
        Assert.True(anna.Reads("+0 pts."));
        Assert.False(anna.Reads("+40 pts."));
    }

    [Fact]
    public void AGuestIsShownTheirRankAfterAMatch()
    {
        using var guest = new OnlineGame().EnterAs("G_0123456789ab");
        using var ben = new OnlineGame(beside: guest).EnterAs("Ben");
        guest.BeginMatch(ben);
        ben.Get<IMatchServer>().RequestQuitMatch();
        // Only the house players have more points.
        guest.WaitToRead(Trans.Vars(Trans.Ranking.your_place, ("place", "36")));
        guest.Run(1);
        guest.Click(Trans.Buttons.GO_TO_HOME);
        foreach (var game in (OnlineGame[])[guest, ben]) game.WaitFor("Home");

        guest.BeginMatch(ben);
        guest.Get<IMatchServer>().RequestQuitMatch();
        ben.WaitToRead(Trans.Ranking.RANKING_GENERAL);
        ben.Run(1);
        Assert.False(ben.Reads(Trans.Vars(Trans.Ranking.your_place, ("place", ""))));
    }

    [Fact]
    public void AFriendWhoLogsInLaterCanBeChallenged()
    {
        string folder = Directory.CreateTempSubdirectory("ben").FullName;
        try
        {
            using var anna = new OnlineGame().EnterAs("Anna");
            using (var ben = new OnlineGame(beside: anna, folder: folder).EnterAs("Ben"))
                anna.Get<RelationshipManager>().AddFriendsToSessionPlayer(ben.Get<ISession>().Player!);
            anna.Run(1);
            Open(anna, HomePlace.Friends);
            anna.WaitToRead("Ben");
            Close(anna, 1);

            using var again = new OnlineGame(beside: anna, folder: folder);
            again.WaitFor("Home");
            Open(anna, HomePlace.Friends);
            anna.WaitToRead("Ben");
            anna.Run(0.5);
            anna.Click("Ben");
            anna.Run(0.5);
            Assert.True(anna.CanClick(Trans.UserProfile.CHALLENGE));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void ChoosingACountryInTheRankingShowsItsPlayers()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Server!.Scores.Add(anna.Server.Accounts.Create("Stranger")!.Id, "car", 10);
        Open(anna, HomePlace.Ranking);
        anna.Click(Trans.Ranking.FILTER_MONTHLY);
        anna.WaitToRead("Stranger");
        anna.Click(Trans.Ranking.FILTER_COUNTRY);
        anna.Run(1);
        anna.Click("Albania");
        anna.Run(1);
        anna.Press(Key.Enter);
        anna.RunUntil(() => !anna.Reads("Stranger") && anna.Reads("Anna"), "ranking of the country");
        anna.Run(1);
        var ranking = anna.Stage.Scene!.GetInTree<HighscoreView>().Single().Object;
        Assert.Equal(2, ranking.GetInTree<Tabs>().Single().Selected);
        Assert.Equal("Anna", Assert.Single(ranking.GetInTree<PlayerRowView>()).Player.Username);
    }

    [Fact]
    public void LongListsOfPlayersCanBeScrolledAndSearched()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        var server = anna.Server!;
        for (int i = 0; i < 60; i++)
            server.Scores.Add(server.Accounts.Create($"Player_{i}")!.Id, "car", i == 0 ? 1_000_000 : 60 - i);

        Open(anna, HomePlace.Ranking);
        anna.WaitToRead("Player_59");
        // Anna has no rank and no friends yet, so these buttons are missing.
        Assert.False(anna.Reads(Trans.Ranking.FILTER_ME) || anna.Reads(Trans.Ranking.FILTER_TOP)
            || anna.Reads(Trans.Ranking.FILTER_FRIENDS));
        Close(anna, 1);
        server.Scores.Add(long.Parse(anna.Get<ISession>().Player!.UserId), "car", 1);
        anna.Get<Login>().Renew();
        anna.RunUntil(() => anna.Get<ISession>().Player!.Points > 0, "points");
        Open(anna, HomePlace.Ranking);
        anna.WaitToRead("Player_59");
        anna.Click(Trans.Ranking.FILTER_TOP);
        anna.WaitToRead("Player_0");
        Assert.All(Levels(), level => Assert.StartsWith(Trans.Labels.LEVEL, level));
        // Levels don't depend on the points of one month.
        anna.Click(Trans.Ranking.FILTER_MONTHLY);
        anna.Run(1);
        Assert.All(Levels(), level => Assert.Equal("", level));
        Close(anna, 1);

        Open(anna, HomePlace.PlayersOnline);
        anna.Fill(Trans.UserProfile.search, "er_42");
        anna.WaitToRead("Player_42");
        Assert.False(anna.Reads("Anna"));
        anna.Fill(Trans.UserProfile.search, "nobody");
        anna.WaitToRead(Trans.UserProfile.nobody_found);
        anna.Click(Trans.UserProfile.CURRENTLY_ONLINE);
        anna.WaitToRead("Anna");
        Close(anna, 1);

        var found = server.Names.Find("Player_");
        anna.Get<RelationshipManager>().AddFriendsToSessionPlayer(
            [.. found.Take(20).Select(id => new Zorvanta.Game.Players.Player(new() { userId = id }, "car"))]);
        Open(anna, HomePlace.Friends);
        anna.Stage.Scene!.GetInTree<ListView>().Last().GoTo(10);
        anna.Get<RelationshipManager>().RemoveFriendsToSessionPlayer(
            new Zorvanta.Game.Players.Player(new() { userId = found[12] }, "car"));
        anna.Run(0.5);
        Assert.Equal(10, anna.Stage.Scene!.GetInTree<ListView>().Last().Seen.First);

        IEnumerable<string> Levels() => anna.Stage.Root.GetInTree<HighscoreView>().Single().Object.GetInTree<PlayerInfoView>()
            .Select(badge => badge.LevelText.Text());
    }

    [Fact]
    public void AnOpenListFollowsWhatItsPlayersDo()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        Open(anna, HomePlace.PlayersOnline);
        using (var ben = new OnlineGame(beside: anna).EnterAs("Ben"))
        {
            anna.WaitToRead("Ben");
            Assert.True(Light("Online") && !Row().PlayerStatus.IsPlaying());
            ben.BeginMatch();
            anna.RunUntil(() => Light("Online") && Row().PlayerStatus.IsPlaying(), "cue beside his name");
        }
        anna.RunUntil(() => !Light("Online"), "end of the light");
        using (var ben = new OnlineGame(beside: anna, settings: new() { Zone = GameZone.NineBall }))
        {
            ben.WaitFor("Home");
            ben.Get<Login>().SubmitSessionTokenLogin(
                "Ben", anna.Server!.Accounts.IssueToken(anna.Server.Accounts.FindByName("Ben")!));
            anna.RunUntil(() => Light("Other Game"), "ball of the other game");
        }

        bool Light(string kind) => anna.Stage.Scene!.GetInTree<PlayerRowView>().Single(row => row.Player.Username == "Ben")
            .Object.Descend().Any(node => node.Name == kind);

        Zorvanta.Game.Players.Player Row() =>
            anna.Stage.Scene!.GetInTree<PlayerRowView>().Single(row => row.Player.Username == "Ben").Player;
    }

    static void Play(OnlineGame game, string winner, params List<string> ids)
    {
        var records = game.Server!.MatchRecords;
        var match = new MatchDto { playerIds = ids, venue = new() { bet = 1000 } };
        records.Open("car", match);
        match.matchFinishInfo = new()
        {
            results =
            {
                ["server"] = new()
                {
                    firstPositionNames = [winner],
                    firstPositionIds = [ids[^1]],
                    secondPositionNames = ["Anna"],
                },
            },
            scores = { [ids[0]] = 6, [ids[^1]] = 20 },
        };
        records.Close(match);
        game.Server.Scores.Add(long.Parse(ids[^1]), "car", 250);
    }

    static string Id(OnlineGame game) => game.Get<ISession>().Player!.UserId;

    static Zorvanta.Game.Players.Player Shown(OnlineGame game) => game.Stage.Scene!.GetInTree<UserProfileView>().Last().Player!;

    static void Open(OnlineGame game, HomePlace place)
    {
        game.Get<HomeMenu>().Open(place);
        game.Run(1);
    }

    static void Close(OnlineGame game, int panels)
    {
        for (int i = 0; i < panels; i++)
        {
            game.Press(Key.Escape);
            game.Run(0.8);
        }
    }
}
