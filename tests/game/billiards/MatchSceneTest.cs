using System.Runtime.CompilerServices;
using Zorvanta.Contract;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Chat;
using Zorvanta.Game.Equipment;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Ui;
using Zorvanta.Physics;

namespace Zorvanta.Game.Tests.Billiards;

public sealed class MatchSceneTest
{
    static readonly double PoolBallRadius = new PoolTableConfig().ballRadius;

    [Theory]
    [InlineData(GameZone.Carambole)]
    [InlineData(GameZone.EightBall)]
    [InlineData(GameZone.NineBall)]
    public void IsPlayedWithTheMouseToTheSummaryAndBeginsAnew(string zone)
    {
        using var player = new MousePlayer(zone);
        for (int shots = 0; player.WaitForMyTurn(); shots++)
        {
            Assert.True(shots < 200, "The match doesn't come to an end.");
            player.Play();
        }
        player.Host.Run(2);
        var heard = player.Host.Audio.Played.ToHashSet();
        Assert.Superset(
            new HashSet<string> { FXTable.Stick_Shot, FXTable.Ball_Hit_Ball_Soft, FXTable.Table_Rail, FXConst.MATCH_WIN }, heard);
        player.PlayAgain();
        Assert.True(player.WaitForMyTurn());
    }

    [Fact]
    public void TheSummaryOfAMatchBetweenTwoComputersNamesTheWinner()
    {
        using var player = new MousePlayer(GameZone.NineBall);
        var (matches, seats) = (player.Get<OfflineMatchStarter>(), new ConfigDefinition());
        for (int seat = 0; seat < 2; seat++) seats.AddField(new PlayerTypeField().AddOption(new PlayerCpuOption()));
        matches.SetUp();
        player.Get<MatchSessionConfigurator>().SetOfflinePlayerConfig(seats);
        matches.Launch();
        player.WaitForMatch();
        player.Host.RunUntil(() => player.IsOver, "end of the match", atMost: 1200);
        player.Host.Run(1);
        Assert.Contains(["Bot 1", "Bot 2"], bot => player.Host.Reads(Trans.Vars(Trans.Winner.PLAYER_WON, ("player", bot))));
    }

    [Fact]
    public void CushionCaromsShowTheReasonForTheirPoints()
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        (int, string)[] reasons =
        [
            (3, "1 cushion"), (5, "2 cushions"), (9, "3 cushions"), (11, "3 cushions, with both short ones"), (12, "4 cushions"),
        ];
        foreach (var (points, reason) in reasons)
        {
            player.Score(points);
            player.Host.Run(0.3);
            Assert.True(player.Host.Reads($"+{points}") && player.Host.Reads(reason), reason);
        }
        // After a reconnect, the points of two turns (9 and 3) arrive at once. They are not the 12 of 4 cushions.
        player.Host.Run(2);
        player.Score(12, turns: 2);
        player.Host.Run(0.3);
        Assert.True(player.Host.Reads("52"));
        Assert.False(player.Host.Reads("+12"));
    }

    [Fact]
    public void TheMouseAimsOnlyOverTheTable()
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        player.Host.MoveTo(100, 150);
        player.Host.Run(0.3);
        double aim = player.Find("Stick").Rotation;
        player.Host.MoveTo(300, 20);
        Assert.NotEqual(aim, player.Find("Stick").Rotation);
        player.Host.MoveTo(player.Find("Ui-Power"));
        player.Host.MoveTo(player.Find("Options"));
        Assert.Equal(aim, player.Find("Stick").Rotation);
    }

    /// <summary>The mouse aims slowly, and goes on to the power bar without a pause.</summary>
    [Theory]
    [InlineData(10)]
    [InlineData(80)]
    public void MovingTheMouseToThePowerBarRestoresTheAimBeforeIt(int steps)
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        player.Host.MoveTo(-100, 200);
        player.Host.Run(0.5);
        for (int x = -100; x <= 100; x += 4) player.Host.MoveTo(x, 200);
        double aim = player.Find("Stick").Rotation;
        var bar = player.Find("Ui-Power").StagePosition;
        for (int i = 1; i <= steps; i++)
        {
            float share = (float)i * i / steps / steps;
            player.Host.MoveTo(100 + (bar.X - 100) * share, 200 + (bar.Y - 200) * share);
        }
        Assert.Equal(aim, player.Find("Stick").Rotation, 1.0);
    }

    /// <summary>The mouse moves in whole pixels, so its position hardly changes at first.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(1.2f)]
    [InlineData(3)]
    public void MovingTheMouseSlowlyToThePowerBarKeepsTheAim(float seconds)
    {
        using var player = new MousePlayer(GameZone.EightBall);
        player.WaitForMyTurn();
        player.Host.MoveTo(-150, 30);
        player.Host.Run(0.5);
        double aim = player.Find("Stick").Rotation;
        var bar = player.Find("Ui-Power").StagePosition;
        for (float time = 0; time < seconds; time += 1 / 60f)
        {
            float share = time / seconds, eased = share * share * (3 - 2 * share);
            player.Host.MoveTo(MathF.Round(-150 + (bar.X + 150) * eased), MathF.Round(30 + (bar.Y - 30) * eased));
        }
        player.Host.MoveTo(bar.X, bar.Y);
        Assert.Equal(aim, player.Find("Stick").Rotation);
    }

    [Fact]
    public void ChoosingTheSpinKeepsTheAim()
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        player.Host.MoveTo(-100, 200);
        player.Host.Run(0.5);
        double aim = player.Find("Stick").Rotation;
        player.ChooseSpin(0.5f, 0.5f);
        player.Host.Run(0.5);
        var hand = player.Host.Stage.Input.Pointer;
        player.Host.MoveTo(hand.X + 10, hand.Y);
        Assert.Equal(aim, player.Find("Stick").Rotation);
        player.Host.MoveTo(hand.X + 100, hand.Y);
        Assert.NotEqual(aim, player.Find("Stick").Rotation);
    }

    [Fact]
    public void AnAimChosenRightBesideThePowerBarIsKept()
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        player.Host.MoveTo(-100, 200);
        player.Host.Run(0.5);
        var bar = player.Find("Ui-Power");
        var beside = bar.ToStage.MapPoint(0, bar.Widget!.Height / 2 + 12);
        player.Host.MoveTo(beside.X, beside.Y);
        player.Host.Run(0.2);
        double aim = player.Find("Stick").Rotation;
        player.Host.MoveTo(bar);
        Assert.Equal(aim, player.Find("Stick").Rotation);
    }

    [Fact]
    public void EscapeClosesOnlyTheSpinSelector()
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        player.Host.Click(player.Find("Ui-Spin"));
        player.Host.Run(0.5);
        var ball = player.Find("Spin Selector");
        player.Host.Press(Key.Escape);
        player.Host.Run(0.5);
        var question = player.Host.Stage.Root.GetInTree<NotificationPanelView>().Single();
        Assert.False(ball.IsActive || question.IsOpen);
        player.Host.Press(Key.Escape);
        Assert.True(question.IsOpen);
    }

    [Fact]
    public void ResizingTheWindowKeepsTheAim()
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        player.Host.MoveTo(100, 150);
        double aim = player.Find("Stick").Rotation;
        player.Host.Stage.Screen = new(1920, 1080);
        player.Host.Run(0.1);
        // The window system reports only later where the mouse is in the resized window.
        player.Host.MoveTo(-200, 100);
        player.Host.Run(0.5);
        Assert.Equal(aim, player.Find("Stick").Rotation);
        player.Host.MoveTo(-200, 120);
        Assert.NotEqual(aim, player.Find("Stick").Rotation);
    }

    [Fact]
    public void CancellingAShotDoesNothingElse()
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        foreach (var cancel in (Action[])[() => player.Host.Press(Key.Escape), player.Host.Stage.Input.CancelPress])
        {
            player.Host.MoveTo(200, player.Find("Stick").StagePosition.Y);
            player.Host.Press();
            player.Host.MoveTo(0, player.Host.Stage.Input.Pointer.Y);
            Assert.True(player.Board.NextPower > 0.5);
            cancel();
            player.Host.Release();
            player.Host.Run(1);
            Assert.Equal((true, 0), (player.IsMyTurn, player.Board.NextPower));
            Assert.DoesNotContain(player.Host.Stage.Root.GetInTree<NotificationPanelView>(), question => question.IsOpen);
        }
    }

    [Fact]
    public void AClickInTheComputersTurnHasNoEffectOnThePlayersNext()
    {
        using var player = new MousePlayer(GameZone.NineBall);
        player.WaitForMyTurn();
        player.Shoot(new Vec2(0, 1), 0.3f);
        player.Host.RunUntil(() => player.Get<TurnManager>().GetTurnPlayer()!.IsCpu(), "turn of the computer");
        player.Host.RunUntil(() => player.Get<StateMachine>().Is<ShotCommand>(), "its shot");
        player.Host.MoveTo(0, 0);
        player.Host.Press();
        player.Host.Release();

        player.WaitForMyTurn();
        player.Host.MoveTo(100, 120);
        double aim = player.Find("Stick").Rotation;
        player.Host.MoveTo(-300, -120);
        Assert.NotEqual(aim, player.Find("Stick").Rotation);
        Assert.Equal(0, player.Board.NextPower);
    }

    [Fact]
    public void AfterAFoulBreakAllBallsAreShownAgain()
    {
        using var player = new MousePlayer(GameZone.NineBall);
        player.WaitForMyTurn();
        player.Board.Balls[3].Ball.SetLayer(0);
        player.Shoot(new Vec2(0, 1), 0.3f);
        player.Host.RunUntil(
            () => player.Get<StateMachine>().Is<PhysicAnalizeCommand>(), "foul");
        player.Host.Run(1.8);
        Assert.Equal(TransGame.Match.break_is_replayed, player.Find("Message").Get<Label>()!.Text);
        Assert.DoesNotContain(TablePictures.Ball(0), player.Find("9-Ball").GetInTree<Sprite>().Select(place => place.Name));
    }

    [Fact]
    public void TheSummaryNamesTheWinnerAndEscapeLeadsHome()
    {
        using var player = new MousePlayer(GameZone.Carambole);
        var seats = player.Get<PlayerManager>().Players;
        player.Get<MatchFinisher>().Finalize(new([seats[1]], [seats[0]]));
        player.Host.Run(1.5);
        Assert.Contains(seats[1].Username, player.Find("Ribbon").GetInTree<Label>().Single().Text);
        player.Host.Press(Key.Escape);
        player.Host.RunUntil(() => player.Host.Stage.SceneName == LobbyScenes.Home, "home");
    }

    [Fact]
    public void HalfAPullGivesHalfTheForceAndNoPullGivesNoShot()
    {
        using var player = new MousePlayer(GameZone.Carambole);
        player.WaitForMyTurn();
        player.Host.MoveTo(200, player.Find("Stick").StagePosition.Y);
        player.Host.Press();
        player.Host.MoveTo(50, player.Host.Stage.Input.Pointer.Y);
        Assert.Equal(0.5, player.Board.NextPower, 2);
        player.Host.MoveTo(210, player.Host.Stage.Input.Pointer.Y);
        player.Host.Release();
        Assert.True(player.IsMyTurn);
        Assert.Equal(0, player.Board.NextPower);

        // When a ball near the lower edge is shot upwards, there is no room for the whole pull.
        player.Board.GetCueBall().Ball.pos.SetValues(127, 5);
        player.Get<ITableScene>().Stick.MoveToCue();
        player.Host.MoveTo(0, -260);
        player.Host.Press();
        player.Host.MoveTo(0, -384);
        Assert.Equal(1, player.Board.NextPower, 2);
    }

    [Fact]
    public void TheCueBallInHandStaysInTheBreakAreaAndOffTheOtherBalls()
    {
        using var player = new MousePlayer(GameZone.NineBall);
        player.WaitForMyTurn();
        player.DragCueBall(200, 20);
        var ball = player.Board.GetCueBall().Ball.pos;
        Assert.Equal((63.5, 20), (Math.Round(ball.x, 1), Math.Round(ball.y, 1)));

        player.Board.IsBreakShot = false;
        player.Board.IsFaultShot = true;
        var other = player.Board.Balls[1].Ball.pos;
        player.DragCueBall(other.x, other.y);
        Assert.InRange(ball.Distance(other).Module(), 2 * PoolBallRadius, 2 * PoolBallRadius + 1.01);
    }

    [Fact]
    public void AimingLeavesTheTableUnchanged()
    {
        using var player = new MousePlayer(GameZone.NineBall);
        player.WaitForMyTurn();
        ulong before = player.Get<PhysicEngine>().Hash();
        for (int i = 0; i < 40; i++) player.Host.MoveTo(300 * MathF.Cos(i), 150 * MathF.Sin(i));
        player.Host.Draw().Dispose();
        Assert.Equal(before, player.Get<PhysicEngine>().Hash());
    }

    [Fact]
    public void AutomaticMessagesStayInTheMatchChatUntilTheNextMatch()
    {
        using var player = new MousePlayer(GameZone.EightBall);
        var chat = player.Get<ChatContainer>().MatchChat;
        player.WaitForMyTurn();
        Assert.Equal(TransGame.Match.I_am_breaking, Assert.Single(chat.AllMessages).Message);
        player.Shoot(new Vec2(0, 1), 0.3f);
        player.Host.RunUntil(() => player.Host.Reads(TransGame.Match.I_made_fault), "foul");
        Assert.Equal(
            [TransGame.Match.I_am_breaking, TransGame.Match.I_made_fault], chat.AllMessages.Select(line => line.Message));
        player.Get<MatchFinisher>().FinalizeWithDraw();
        player.Host.Run(1.5);
        player.PlayAgain();
        Assert.Single(chat.AllMessages);
    }

    [Theory]
    [InlineData(PoolBall.TYPE_SOLID, 3)]
    [InlineData(PoolBall.TYPE_STRIPED, 11)]
    public void ThePlayerSeesABallOfTheNewGroup(string group, int ball)
    {
        using var player = new MousePlayer(GameZone.EightBall);
        player.WaitForMyTurn();
        foreach (var seat in player.Get<PlayerManager>().Players.Cast<PoolPlayer>())
        {
            seat.BallType = seat.IsHuman() == (group == PoolBall.TYPE_SOLID) ? PoolBall.TYPE_SOLID : PoolBall.TYPE_STRIPED;
        }
        player.Get<StateMachine>().GoTo<ShotCommand>();
        player.Host.Run(0.5);
        Assert.Equal(TablePictures.Ball(ball), player.Find("Bubble").GetInTree<Sprite>().Single().Name);
    }

    [Fact]
    public void AMatchLeavesNothingInMemory()
    {
        using var player = new MousePlayer(GameZone.EightBall);
        var first = Table(player);
        for (int i = 0; i < 2; i++)
        {
            player.Get<MatchFinisher>().FinalizeWithDraw();
            player.Host.Run(1.5);
            player.PlayAgain();
        }
        var last = Table(player);
        player.Get<ISceneController>().Go(LobbyScenes.Home);
        player.Host.RunUntil(() => player.Host.Stage.SceneName == LobbyScenes.Home, "home");
        player.Host.Run(1);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.False(first.IsAlive);
        Assert.False(last.IsAlive);

        // A method of its own, so that the test's stack frame doesn't keep the table alive.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Table(MousePlayer player) => new(player.Board);
    }
}
