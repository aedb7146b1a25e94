using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Avatars;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Match;

public sealed class ComingAndGoingTest
{
    [Fact]
    public void BothLearnWhatTheOtherOneMisses()
    {
        string folder = Directory.CreateTempSubdirectory("ben").FullName;
        try
        {
            using var anna = new OnlineGame().EnterAs("Anna");
            using (var ben = new OnlineGame(beside: anna, folder: folder).EnterAs("Ben"))
            {
                Assert.True(anna.Server!.Matches.Begin(
                    GameZone.Carambole, VenueConfiguration.Standard[0], PoolRules.FrenchMode, [SessionOf(anna), SessionOf(ben)]));
                anna.RunUntil(() => anna.Scene == "Match" && ben.Scene == "Match", "match");
                anna.Run(2);
                Assert.False(anna.Reads(About(Trans.Game.opponent_left, "Ben")));
            }
            anna.WaitToRead(About(Trans.Game.opponent_left, "Ben"));

            using (var ben = new OnlineGame(beside: anna, folder: folder))
            {
                ben.WaitFor("Match");
                anna.WaitToRead(About(Trans.Game.opponent_back, "Ben"));
            }
            anna.KillServer();
            anna.StartServer();

            anna.WaitToRead(Trans.Reconnection.disconnection_invalid_match);
            using (var ben = new OnlineGame(beside: anna, folder: folder))
                ben.WaitToRead(Trans.Reconnection.disconnection_invalid_match);
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void WhoeverLeftTheLastMatchIsNotBackInTheNext()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        Play();
        Quit(ben);
        // He has lost by that, and she needn't play on.
        anna.WaitToRead(About(Trans.Game.opponent_gave_up, "Ben"));
        Assert.True(anna.Reads(Trans.Winner.YOU_WON));
        anna.Get<ISceneController>().Go(LobbyScenes.Home);
        anna.RunUntil(() => anna.Scene == "Home" && ben.Scene == "Home", "home");
        anna.Run(5);

        Play();
        Assert.False(anna.Reads(About(Trans.Game.opponent_back, "Ben")));

        static void Quit(OnlineGame game)
        {
            game.Run(1);
            game.Press(Key.Escape);
            game.WaitToRead(Trans.Notifications.AbandonMatch);
            game.Run(1);
            game.Click(Trans.Buttons.YES);
        }

        void Play()
        {
            Assert.True(anna.Server!.Matches.Begin(
                GameZone.Carambole, VenueConfiguration.Standard[0], PoolRules.FrenchMode, [SessionOf(anna), SessionOf(ben)]));
            anna.RunUntil(() => anna.Scene == "Match" && ben.Scene == "Match", "match");
        }
    }

    [Fact]
    public void WhatAPlayerPutsOnTheOthersSeeAtOnce()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        Player? seen = null;
        anna.Get<PlayerInfoProvider>().RequestPlayerInfoByUsernames(["Ben"], found => seen = found[0]);
        anna.RunUntil(() => seen != null, "Ben");
        var wardrobe = ben.Get<AvatarConfigurator>();
        wardrobe.Begin();
        wardrobe.Surprise();
        wardrobe.SaveAvatar();
        ben.Run(1);
        Assert.True(seen!.Avatar.LooksLike(ben.Get<Session>().Player!.Avatar));
    }

    [Fact]
    public void WhoeverWinsWithoutPointsLearnsWhyAtTheTable()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna).EnterAs("Ben");
        var venue = VenueConfiguration.Standard[0];
        Assert.True(
            anna.Server!.Matches.Begin(GameZone.Carambole, venue, PoolRules.FrenchMode, [SessionOf(anna), SessionOf(ben)]));
        anna.RunUntil(() => anna.Scene == "Match" && ben.Scene == "Match", "match");
        anna.Get<DailyPointsFlag>().PushMaxPointsReached(new() { Username = "Anna", VenueName = venue.Name });
        ben.Get<IMatchServer>().RequestQuitMatch();
        anna.WaitToRead(Trans.DailyCoins.MAX_DAILY_POINTS_REACHED, atMost: 30);
        Assert.Equal("Match", anna.Scene);
    }

    static string About(string text, string player) => Trans.Vars(text, ("player", player));

    static Server.Session SessionOf(OnlineGame game) =>
        game.Server!.FindSession(long.Parse(game.Get<Session>().Player!.UserId))!;
}
