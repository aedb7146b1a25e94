using Zorvanta.Contract;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Lobby;

/// <summary>One window, one account, three games.</summary>
public sealed class MoreGamesTest
{
    /// <summary>There are few by default, as each is a whole start: GAME_CHANGES=50 for many.</summary>
    static readonly int Changes =
        int.TryParse(Environment.GetEnvironmentVariable("GAME_CHANGES"), out int count) ? count : 6;

    [Fact]
    public void AFormerGameLeavesNothingBehind()
    {
        using var game = new OnlineGame().EnterAs("Anna");
        var games = new List<WeakReference>();
        (int, int, int) GoTo(string zone)
        {
            games.Add(new(game.Stage.RootContext));
            Change(game, zone);
            game.Run(2);
            return (game.Stage.Root.Descend().Count(), game.Get<MyTimer>().Count, game.Stage.Tweens.Count);
        }

        var first = GoTo(GameZone.NineBall);
        for (int i = 1; i < Changes; i++)
        {
            GoTo(GameZone.Carambole);
            Assert.Equal(first, GoTo(GameZone.NineBall));
        }
        GC.Collect();
        Assert.InRange(games.Count(other => other.IsAlive), 0, 1);
        Assert.Equal("Anna", game.Get<Session>().Player!.Username);
    }

    [Theory]
    [InlineData(0.2)]
    [InlineData(0.45)]
    [InlineData(0.8)]
    public void ALineThatBreaksOnTheWayCostsNobodyHisPlace(double secondsToBreak)
    {
        using var game = new OnlineGame().EnterAs("Anna");
        Press(game, GameZone.EightBall);
        game.Run(secondsToBreak);
        game.Cut(3);
        game.RunUntil(() => game.Get<GameSettings>().Zone == GameZone.EightBall
            && game.Get<Session>().Player is { Username: "Anna" }, "log-in at the other game");
        game.WaitFor("Home");
    }

    static void Change(OnlineGame game, string zone)
    {
        Press(game, zone);
        game.RunUntil(() => game.Get<GameSettings>().Zone == zone && game.Get<Session>().Player != null, "other game");
        game.WaitFor("Home");
    }

    static void Press(OnlineGame game, string zone)
    {
        game.Click(Trans.HomeButtons.MORE_GAMES);
        game.Run(0.6);
        game.Click(game.Stage.Root.Descend().Single(card => card.Name == zone).Find("Button")!);
    }
}
