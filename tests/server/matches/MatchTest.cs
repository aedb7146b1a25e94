using System.Net;
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Protocol;
using Zorvanta.Rules;

namespace Zorvanta.Server.Tests.Matches;

public sealed class MatchTest : IDisposable
{
    readonly Table table = new();

    public void Dispose() => table.Dispose();

    [Fact]
    public void TwoPlayersMeetAndPlayToTheEnd()
    {
        var (anna, ben) = Meet();
        Assert.Equal((-100, -100), (anna.Gain, ben.Gain));

        Play(anna, ben);

        Assert.Equal(anna.Hashes, ben.Hashes);
        int[] coins = anna.Match!.Winner == null ? [-25, -25] : [-100, 50];
        long[] points = anna.Match.Winner == null ? [40, 40] : [20, 100];
        Assert.Equal(coins, new[] { anna.Gain, ben.Gain }.Order());
        Assert.Equal(points, new[] { anna.Points, ben.Points }.Order());
    }

    [Fact]
    public void LookingForAMatchDuringAMatchChangesNothing()
    {
        var (anna, ben) = Meet();
        // Anna's client doesn't know yet that an opponent was found.
        anna.LookForMatch();
        table.Turn();
        table.Clock.Advance(TimeSpan.FromSeconds(10));
        table.Turn();
        table.Turn();
        Assert.Equal((null, null), (anna.Ended, ben.Ended));
        Assert.Equal((-100, -100), (anna.Gain, ben.Gain));
    }

    [Fact]
    public void APlayerWithoutAnOpponentMeetsAHousePlayer()
    {
        var anna = new MatchPlayer(table, "Anna") { IsSkilled = true };
        anna.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode);
        table.Turn();
        table.Clock.Advance(TimeSpan.FromSeconds(4));
        table.Turn();
        Assert.False(anna.IsAtTable);
        // The machine's clock is corrected during the wait.
        table.Clock.Correction = TimeSpan.FromHours(-1);
        table.Clock.Advance(TimeSpan.FromSeconds(6));
        table.Until(() => anna.IsAtTable);

        Play(anna);

        Assert.Equal(("Anna", 50), (anna.Match!.Winner?.Username, anna.Gain));
        // The loser gets some points, too, even a house player.
        Assert.Equal([100, 20], anna.Ended!.Points);
        Assert.DoesNotContain(anna.Guest.Heard, line => line.StartsWith($"{anna.Opponent} "));
    }

    [Fact]
    public void AVenueCountsItsPlayersAndThoseInItsQueue()
    {
        var (anna, _) = Meet();
        var carl = new MatchPlayer(table, "Carl");
        carl.LookForMatch();
        // The same venue of another game kind isn't counted.
        new MatchPlayer(table, "Dora", GameZone.NineBall).LookForMatch();
        Turn();
        anna.Guest.Client.Request(ExtensionRequestTypes.VENUE_PLAYERS_REQUEST, []);
        table.Until(() => anna.Guest.Heard[^1].StartsWith("Vpx"));
        Assert.EndsWith("\"C\":[3,0,0,0,0]}", anna.Guest.Heard[^1]);
    }

    [Fact]
    public void UntilTheirFirstWinPlayersGetTheModeWithTenTurnsEach()
    {
        PlayAgainAndAgain((_, room) =>
            Assert.Equal(PoolRules.FrenchMode, room.Variables.Get<string>(RoomVariables.GAME_MODE_PREFIX + "1")));
    }

    [Fact]
    public void TheNextMatchIsAgainstAnotherHousePlayer()
    {
        string? last = null;
        PlayAgainAndAgain((player, _) =>
        {
            Assert.NotEqual(last, player.Opponent);
            last = player.Opponent;
        });
    }

    /// <summary>What a changed client may try, in its own turn or in the opponent's.</summary>
    static readonly Dictionary<string, (bool InTurn, Action<MatchPlayer> Try)> Tricks = new()
    {
        ["claims the win"] = (true, player => player.Report(player.Name)),
        ["claims a draw"] = (false, player => player.Report(null)),
        ["repeats the last shot"] = (false, player => player.Send(player.CreateShot(id: player.Match!.ActionCount - 1))),
        ["plays out of turn"] = (false, player => player.Send(player.CreateShot())),
        ["plays ahead"] = (true, player => player.Send(player.CreateShot(id: player.Match!.ActionCount + 1))),
        ["plays a bad shot for the opponent"] = (false, player => player.SendFor(player.Opponent!, player.CreateShot())),
        ["plays harder than a person can"] = (true, player => player.Send(player.CreateShot(change: shot => shot.force = 1.5))),
        ["moves the cue ball"] = (true, player => player.Send(player.CreateShot(change: shot => shot.cueBallX += 1))),
        ["sends an action that is no shot"] = (true, player => player.Send(player.CreateShot(change: shot => shot.Type = "b"))),
        ["accepts a draw that nobody offered"] = (true, player => player.Request(ExtensionRequestTypes.DRAW_ACCEPT_REQUEST)),
        ["gives up"] = (true, player => player.Request(ExtensionRequestTypes.MATCH_QUIT_PLAYER)),
        ["disconnects"] = (false, player => player.Guest.Client.Disconnect()),
    };

    public static TheoryData<string> TrickNames => [.. Tricks.Keys];

    [Theory]
    [MemberData(nameof(TrickNames))]
    public void CheatingLosesTheMatch(string name)
    {
        var (anna, ben) = Meet();
        ben.IsSkilled = true;
        var (isInTurn, tryIt) = Tricks[name];
        Play(until: () => anna.Hashes.Count > 4 && ben.Hashes.Count == anna.Hashes.Count && anna.HasTurn == isInTurn, anna, ben);
        int before = ben.Hashes.Count;

        tryIt(anna);
        Turn();
        Assert.Equal(before, ben.Hashes.Count);
        anna.Guest.Client.Disconnect();
        Play(ben);

        Assert.Equal(-100, anna.Gain);
        Assert.Equal(0, anna.Points);
        Assert.Equal(50, ben.Gain);
    }

    [Fact]
    public void AnIdlePlayerCanReturnOnceAndThenLosesTheMatch()
    {
        var (anna, ben) = Meet();
        Play(until: () => anna.Hashes.Count > 2 && anna.HasTurn, anna, ben);
        // Anna's client may have got stuck, so she can return once.
        foreach (bool mayComeBack in new[] { true, false })
        {
            table.Until(() =>
            {
                table.Pass(TimeSpan.FromSeconds(1));
                ben.Play();
                return !anna.Guest.Client.IsConnected;
            });
            anna.Enter();
            Assert.Equal(mayComeBack, anna.Guest.Answer!.IsPlayingMatch);
            Assert.Equal(mayComeBack ? [] : ["Ben"], anna.Guest.Answer.MissedMatches.Select(match => match.opponent));
        }
        Play(ben);
        Assert.Equal(-100, anna.Gain);

        // If a client doesn't work out the house player's shot, the server sends a simple one.
        ben.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode);
        table.Turn();
        table.Clock.Advance(TimeSpan.FromSeconds(10));
        table.Until(() => ben.IsAtTable && ben.Hashes.Count > 0);
        Play(until: () => !ben.HasTurn, ben);
        int before = ben.Hashes.Count;
        table.Until(() =>
        {
            table.Pass(TimeSpan.FromSeconds(1));
            return ben.Hashes.Count > before;
        });
        Assert.Contains(ben.Opponent!, ben.Replaced);
    }

    /// <summary>A changed client returns to the match again and again, over the same connection or a new one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ReturningAgainAndAgainDoesntExtendATurn(bool reconnects)
    {
        var (anna, ben) = Meet();
        Play(until: () => anna.Hashes.Count > 2 && anna.HasTurn, anna, ben);
        int before = ben.Hashes.Count;
        for (int second = 1; second <= 240 && ben.Hashes.Count == before && !ben.IsOver; second++)
        {
            table.Until(() => !table.Server.IsWorkingOut);
            table.Pass(TimeSpan.FromSeconds(1));
            table.Turn();
            if (second % 50 == 0 && !reconnects)
                anna.Guest.Client.Request(ExtensionRequestTypes.REQUEST_ENTER_MATCH, []);
            else if (second % 50 == 0) anna.Guest.Client.Disconnect();
            if (!anna.Guest.Client.IsConnected) anna.Enter();
            ben.Play();
        }
        // Either the computer has shot for Anna, or she has lost the match.
        Assert.True(ben.Hashes.Count > before || ben.IsOver);
    }

    [Fact]
    public void DisconnectingAgainAndAgainLosesTheMatch()
    {
        var anna = new MatchPlayer(table, "Anna");
        anna.LookForMatch();
        table.Turn();
        table.Clock.Advance(TimeSpan.FromSeconds(10));
        table.Until(() => anna.IsAtTable);
        Play(until: () => anna.Hashes.Count > 2 && anna.HasTurn, anna);
        for (int second = 1; second < 900; second++)
        {
            table.Until(() => !table.Server.IsWorkingOut);
            table.Pass(TimeSpan.FromSeconds(1));
            table.Turn();
            if (second % 100 == 5) anna.Guest.Client.Disconnect();
            else if (second % 100 == 0) anna.Enter();
        }
        Assert.Equal((0, -100), (table.Server.Matches.Count, anna.Gain));
    }

    [Fact]
    public void UsingUpEachTurnShortensTheLaterOnes()
    {
        var (anna, ben) = Meet();
        double held = 0;
        table.Until(() =>
        {
            table.Until(() => !table.Server.IsWorkingOut);
            table.Pass(TimeSpan.FromSeconds(1));
            held = anna.HasTurn ? held + 1 : 0;
            ben.Play();
            if (held > 65) anna.Play();
            return !anna.Guest.Client.IsConnected;
        });
        Assert.InRange(held, 30, 64);
    }

    /// <summary>A changed client uses up its turns, and reconnects in each to get the time twice.</summary>
    [Fact]
    public void ReconnectingInEachTurnToHaveMoreTimeLosesTheMatch()
    {
        var (anna, ben) = Meet();
        const int turn = MatchRules.TurnTime + 4;
        int held = 0;
        while (!ben.IsOver && anna.Hashes.Count < 20)
        {
            table.Until(() => !table.Server.IsWorkingOut);
            table.Pass(TimeSpan.FromSeconds(1));
            table.Turn();
            ben.Play();
            held = anna.HasTurn ? held + 1 : 0;
            if (held == turn) anna.Guest.Client.Disconnect();
            if (!anna.Guest.Client.IsConnected) anna.Enter();
            if (held >= 2 * turn) anna.Play();
        }
        Assert.Equal((true, -100), (ben.IsOver, anna.Gain));
    }

    /// <summary>A changed client uses up its turns, and leaves the shots to the computer.</summary>
    [Fact]
    public void DisconnectingAtTheEndOfEachTurnToHaveMoreTimeLosesTheMatch()
    {
        var (anna, ben) = Meet();
        int shots = 0, held = 0, longTurns = 0;
        while (!ben.IsOver && longTurns < 5)
        {
            table.Until(() => !table.Server.IsWorkingOut);
            table.Pass(TimeSpan.FromSeconds(1));
            table.Turn();
            ben.Play();
            held++;
            if (held == 70) anna.Guest.Client.Disconnect();
            if (ben.Hashes.Count == shots) continue;
            if (held > 70) longTurns++;
            (shots, held) = (ben.Hashes.Count, 0);
            if (!anna.Guest.Client.IsConnected) anna.Enter();
        }
        Assert.Equal((true, -100), (ben.IsOver, anna.Gain));
        Assert.InRange(longTurns, 1, 3);
    }

    /// <summary>
    /// The opponent's client has been changed to ask for shots at once, and to shoot at once and so softly that hardly anything
    /// rolls.
    /// </summary>
    [Fact]
    public void AnOpponentCantUseUpTheMatchWhileAPlayerReconnects()
    {
        var (anna, ben) = Meet();
        Play(until: () => ben.HasTurn && ben.Hashes.Count > 4 && ben.Hashes.Count == anna.Hashes.Count, anna, ben);
        int before = anna.Hashes.Count;
        ben.Guest.Client.Disconnect();
        for (int step = 0; step < 100; step++)
        {
            table.Until(() => !table.Server.IsWorkingOut);
            table.Pass(TimeSpan.FromSeconds(0.1));
            Turn();
            anna.Play(shot => shot.force = 0.01);
        }
        // Ben's shot and one of Anna's.
        Assert.Equal(2, anna.Hashes.Count - before);
    }

    [Fact]
    public void AShortDisconnectionDoesntCostTheTurn()
    {
        var (anna, ben) = Meet();
        Play(until: () => anna.Hashes.Count > 2 && anna.HasTurn && ben.Hashes.Count == anna.Hashes.Count, anna, ben);
        int before = ben.Hashes.Count;
        anna.Guest.Client.Disconnect();
        table.Until(() => table.Server.Sessions.Count == 1);
        // Ben's client has been changed to shoot for Anna at once.
        ben.SendFor("Anna", ben.CreateShot());
        Wait(3);
        anna.Enter();
        Wait(1);
        anna.Guest.Client.Disconnect();
        Wait(4);
        Assert.Equal(before, ben.Hashes.Count);
        Wait(3);
        Assert.Equal(before + 1, ben.Hashes.Count);

        void Wait(int seconds)
        {
            for (; seconds > 0; seconds--)
            {
                table.Turn();
                table.Until(() => !table.Server.IsWorkingOut);
                table.Pass(TimeSpan.FromSeconds(1));
                table.Turn();
            }
        }
    }

    [Fact]
    public void ADrawOfferReachesAPlayerWhoIsReconnecting()
    {
        var (anna, ben) = Meet();
        table.Until(() => anna.Hashes.Count + ben.Hashes.Count == 2);
        ben.Guest.Client.Disconnect();
        table.Turn();
        ben.Enter();
        // Ben is back at the table, but Ben's client doesn't know it yet.
        while (table.Server.Sessions.Any(session => session.Room == null)) table.Server.Advance();
        anna.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
        table.Server.Advance();
        table.Until(() => Heard(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE) >= 0);
        Assert.InRange(
            Heard(ExtensionRequestTypes.RESPONSE_MATCH_STATUS), 0, Heard(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE) - 1);

        int Heard(string command) => ben.Guest.Heard.FindIndex(line => line.StartsWith($"{command} "));
    }

    [Fact]
    public void GivingUpEarlyToTheSameOpponentPaysOnlyFiveTimesADay()
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna"), new MatchPlayer(table, "Ben", coins: 9000));
        for (int match = 0; match < 20; match++) GiveUp();
        Assert.Equal((5 * 50, 5 * -100, 500), (anna.Gain, ben.Gain, anna.Points));
        // The new day also brings both players a bonus.
        table.Clock.Correction = TimeSpan.FromDays(1);
        GiveUp();
        Assert.Equal(6 * 150, anna.Gain - ben.Gain);

        void GiveUp()
        {
            foreach (var player in new[] { anna, ben }) player.LookForMatch();
            table.Until(() => anna.IsAtTable && ben.IsAtTable);
            ben.Request(ExtensionRequestTypes.MATCH_QUIT_PLAYER);
            table.Until(() => anna.Ended != null);
            anna.Report("Anna");
            table.Until(() =>
            {
                table.Clock.Advance(TimeSpan.FromSeconds(0.1));
                return !anna.IsAtTable;
            });
        }
    }

    [Fact]
    public void ADrawNeedsBothPlayers()
    {
        var (anna, ben) = Meet();
        table.Until(() => anna.Hashes.Count + ben.Hashes.Count == 2);

        anna.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
        table.Until(() => ben.Guest.Heard[^1].StartsWith(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE));
        anna.Request(ExtensionRequestTypes.DRAW_ACCEPT_REQUEST);
        ben.Request(ExtensionRequestTypes.DRAW_REJECT_REQUEST);
        table.Until(() => anna.Guest.Heard[^1].StartsWith(ExtensionRequestTypes.DRAW_REJECT_RESPONSE));
        Assert.Equal(1, table.Server.Matches.Count);

        ben.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
        table.Until(() => anna.Guest.Heard[^1].StartsWith(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE));
        anna.Request(ExtensionRequestTypes.DRAW_ACCEPT_REQUEST);
        table.Until(() => ben.Guest.Heard[^1].StartsWith(ExtensionRequestTypes.MATH_FINISHED_WITH_DRAW_RESPONSE));
        foreach (var player in new[] { anna, ben }) player.Report(winner: null);
        table.Until(() =>
        {
            table.Clock.Advance(TimeSpan.FromSeconds(1));
            return !anna.IsAtTable && !ben.IsAtTable;
        });
        Assert.Equal((-25, -25, 40, 40), (anna.Gain, ben.Gain, anna.Points, ben.Points));
    }

    [Fact]
    public void ADrawOfferEndsWhenItsPlayerDisconnects()
    {
        var (anna, ben) = Meet();
        table.Until(() => anna.Hashes.Count + ben.Hashes.Count == 2);
        anna.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
        Turn();
        anna.Guest.Client.Disconnect();
        Turn();
        Assert.Contains(ben.Guest.Heard, line => line.StartsWith(ExtensionRequestTypes.DRAW_REJECT_RESPONSE));
        ben.Request(ExtensionRequestTypes.DRAW_ACCEPT_REQUEST);
        Turn();
        Assert.Null(ben.Ended);
    }

    [Fact]
    public void StartingAnotherMatchLosesTheOneThatWasLeft()
    {
        var (anna, ben) = Meet();
        anna.Guest.Client.Disconnect();
        var elsewhere = new MatchPlayer(table, "Anna", GameZone.EightBall);
        elsewhere.LookForMatch();
        Turn();
        Assert.Null(ben.Ended);
        table.Clock.Advance(TimeSpan.FromSeconds(9));
        table.Until(() => elsewhere.IsAtTable);
        Turn();
        Assert.Equal((true, 50), (ben.Ended != null, ben.Gain));
    }

    [Fact]
    public void NoTurnIsMissedWhileTheServersMachineSleeps()
    {
        var (anna, ben) = Meet();
        Play(until: () => anna.Hashes.Count > 2 && anna.HasTurn, anna, ben);
        table.Until(() => !table.Server.IsWorkingOut);
        table.Clock.Advance(TimeSpan.FromHours(8));
        Turn();
        Assert.True(anna.Guest.Client.IsConnected && ben.Guest.Client.IsConnected);
    }

    [Fact]
    public void PointsFromOneVenueAreLimitedPerDay()
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna", coins: 9000), new MatchPlayer(table, "Ben", coins: 9000));
        table.Server.Operator.Run("vip Ben");
        while (!IsTold(anna)) Draw();

        long points = anna.Points;
        Assert.InRange(points, 1500, 2500);
        Assert.Equal(points + 40, ben.Points);
        Assert.False(IsTold(ben));
        table.Clock.Advance(TimeSpan.FromDays(1));
        foreach (var player in new[] { anna, ben }) player.Enter();
        Draw();
        Assert.Equal(points + 40, anna.Points);

        void Draw()
        {
            foreach (var player in new[] { anna, ben }) player.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode);
            table.Until(() => anna.IsAtTable && ben.IsAtTable);
            anna.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
            ben.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
            table.Until(() => table.Server.Matches.Count == 0);
            foreach (var player in new[] { anna, ben }) player.Report(winner: null);
            table.Until(() =>
            {
                table.Clock.Advance(TimeSpan.FromSeconds(1));
                return !anna.IsAtTable && !ben.IsAtTable;
            });
        }

        static bool IsTold(MatchPlayer player) =>
            player.Guest.Heard.Exists(line => line.StartsWith(ExtensionRequestTypes.MAX_DAILY_POINTS_REACHED));
    }

    [Fact]
    public void AMatchThatEndedInAPlayersAbsenceIsReportedOnce()
    {
        var (anna, ben) = Meet();
        table.Until(() => anna.Hashes.Count + ben.Hashes.Count == 2);
        anna.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
        ben.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
        table.Until(() => table.Server.Matches.Count == 0);
        ben.Report(winner: null);
        table.Turn();

        foreach (var (player, news) in new[] { (anna, "Ben: 75"), (anna, ""), (ben, "") })
        {
            player.Guest.Client.Disconnect();
            table.Turn();
            player.Enter();
            Assert.Equal(
                news, string.Join(", ", player.Guest.Answer!.MissedMatches.Select(match => $"{match.opponent}: {match.coins}")));
        }
    }

    /// <summary>
    /// Anna is losing when Ben's connection breaks, and closes the game. A changed client can do so as soon as it hears of the
    /// break.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AMatchToWhichNobodyReturnsIsDecidedAtTheTable(int secondsLater)
    {
        var (anna, ben) = Meet();
        ben.IsSkilled = true;
        Play(until: () => ben.HasTurn && ben.Match!.TurnPlayer.TurnCount == 5, anna, ben);
        // The server notes that both are connected.
        Pass(seconds: 1);
        ben.Guest.Client.Disconnect();
        Turn();
        Pass(secondsLater);
        anna.Guest.Client.Disconnect();
        Turn();
        Pass(seconds: 118);
        Assert.Equal(1, table.Server.Matches.Count);
        Pass(seconds: 30);
        Assert.Equal((0, -100, 50), (table.Server.Matches.Count, anna.Gain, ben.Gain));
    }

    [Fact]
    public void WhoReturnsToADesertedMatchSoonSeesTheAbsentPlayersShot()
    {
        var (anna, ben) = Meet();
        Play(until: () => anna.Hashes.Count > 2, anna, ben);
        ben.Guest.Client.Disconnect();
        Pass(seconds: 1);
        anna.Guest.Client.Disconnect();
        // The server has begun to play the match to its end.
        Pass(seconds: 121);
        var match = table.Server.Matches.Matches.Single();
        table.Until(() =>
        {
            table.Pass(TimeSpan.FromMilliseconds(10));
            return !match.Room.IsBusy && match.Table.TurnSeat.Name == "Ben";
        });
        anna.Enter();
        table.Until(() => anna.IsAtTable && anna.Match!.ActionCount == match.Table.ActionCount);
        Pass(seconds: 1);
        int before = match.Table.ActionCount;
        anna.SendFor("Ben", anna.CreateShot());
        Pass(seconds: 21);
        Assert.True(match.Table.ActionCount > before);
    }

    /// <summary>The server's own connection breaks. It either notices that at once, or just hears nobody any more.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void PlayersWhoDisappearTogetherGetTheirStakesBack(bool isNoticed)
    {
        var (anna, ben) = Meet();
        table.Until(() => anna.Hashes.Count + ben.Hashes.Count == 2);
        anna.Request(ExtensionRequestTypes.RESPONSE_CONNECTION_STATUS);
        Pass(seconds: 4);
        ben.Request(ExtensionRequestTypes.RESPONSE_CONNECTION_STATUS);
        table.Server.Advance();
        if (isNoticed)
            foreach (var player in new[] { anna, ben }) player.Guest.Client.Disconnect();
        Pass(seconds: 150);
        Assert.Equal((0, 0, 0), (table.Server.Matches.Count, anna.Gain, ben.Gain));
        ben.Enter();
        Assert.True(Assert.Single(ben.Guest.Answer!.MissedMatches).isInvalid);
    }

    /// <summary>Nobody had to wait for Ben, so he has a few seconds to come back, too.</summary>
    [Fact]
    public void AfterACommonBreakTheFirstToReturnCantUseUpTheOthersTurn()
    {
        var (anna, ben) = Meet();
        Play(until: () => anna.Hashes.Count > 2 && ben.HasTurn && ben.Hashes.Count == anna.Hashes.Count, anna, ben);
        Pass(seconds: 15);
        foreach (var player in new[] { anna, ben }) player.Guest.Client.Disconnect();
        Pass(seconds: 30);
        anna.Enter();
        table.Until(() => anna.IsAtTable && anna.HasTurn == false && anna.Match!.ActionCount > 2);
        int before = anna.Match!.ActionCount;
        anna.SendFor("Ben", anna.CreateShot());
        Pass(seconds: 4);
        Turn();
        Assert.Equal(before, anna.Match.ActionCount);
        Pass(seconds: 4);
        Turn();
        Assert.Equal(before + 1, anna.Match.ActionCount);
    }

    [Fact]
    public void APlayerWhoReturnedIsPaidForADraw()
    {
        var (anna, ben) = Meet();
        Play(until: () => ben.Hashes.Count > 2 && ben.HasTurn, anna, ben);
        ben.Guest.Client.Disconnect();
        Play(until: () => anna.Replaced.Contains("Ben"), anna);
        ben.Enter();
        table.Until(() => ben.IsAtTable && ben.Hashes.Count == anna.Hashes.Count);

        anna.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
        table.Until(() => ben.Guest.Heard[^1].StartsWith(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE));
        ben.Request(ExtensionRequestTypes.DRAW_ACCEPT_REQUEST);
        table.Until(() => ben.Ended != null);
        Assert.Equal((-25, -25, 75), (anna.Gain, ben.Gain, ben.Ended!.Coins));
    }

    /// <summary>Ben plays much better than Anna, but is disconnected during some turns.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void APlayerWhoWasAwayWinsByTheResultAtTheTable(int absences)
    {
        var anna = new MatchPlayer(table, "Anna", seed: 1);
        var ben = new MatchPlayer(table, "Ben") { IsSkilled = true };
        foreach (var player in new[] { anna, ben }) player.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode);
        table.Until(() => anna.IsAtTable && ben.IsAtTable);
        for (; absences > 0; absences--)
        {
            Play(until: () => ben.HasTurn && ben.Hashes.Count == anna.Hashes.Count, anna);
            int before = anna.Hashes.Count;
            ben.Guest.Client.Disconnect();
            Play(until: () => anna.Hashes.Count > before, anna);
            ben.Enter();
            table.Until(() => ben.IsAtTable && ben.Hashes.Count == anna.Hashes.Count);
        }
        Play(anna, ben);

        Assert.Equal("Ben", anna.Match!.Winner?.Username);
        Assert.Equal((50, -100, 100, ""), (ben.Gain, anna.Gain, ben.Points, anna.Ended!.Reason));
    }

    /// <summary>Ben disappears in the middle of the match, when one of the two is far ahead.</summary>
    [Theory]
    [InlineData(true, 50, 100)]
    [InlineData(false, -100, 0)]
    public void TheTableDecidesAlsoForAPlayerWhoDoesntReturn(bool isAhead, int gain, int points)
    {
        var (anna, ben) = Meet();
        (isAhead ? ben : anna).IsSkilled = true;
        Play(until: () => ben.HasTurn && ben.Match!.TurnPlayer.TurnCount == 5, anna, ben);
        anna.IsSkilled = false;
        ben.Guest.Client.Disconnect();
        Play(until: () => anna.Ended != null, anna);

        Assert.Equal(isAhead ? "Ben" : "Anna", anna.Match!.Winner?.Username);
        Assert.Equal((gain, points, true), (ben.Gain, ben.Points, anna.Ended!.HasLastShot));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void GivingUpLosesTheMatch(bool isAgainstHouse)
    {
        var anna = new MatchPlayer(table, "Anna");
        var ben = isAgainstHouse ? null : new MatchPlayer(table, "Ben");
        anna.LookForMatch();
        ben?.LookForMatch();
        table.Turn();
        if (isAgainstHouse) table.Clock.Advance(TimeSpan.FromSeconds(10));
        table.Until(() => anna.Match != null && anna.Hashes.Count > 0);
        anna.Request(ExtensionRequestTypes.MATCH_QUIT_PLAYER);
        table.Until(() => table.Server.Matches.Count == 0);

        string me = $"{table.Server.Accounts.FindByName("Anna")!.Id}";
        var records = table.Server.MatchRecords;
        var result = records.Find(records.ListOf(GameZone.Carambole, [me])).Single().matchFinishInfo.results["server"];
        Assert.Equal((anna.Opponent, "Anna"), (result.firstPositionNames.Single(), result.secondPositionNames.Single()));
        Assert.Equal((-100, 0L, (1L, 0L)), (anna.Gain, anna.Points, records.FindTally(me, GameZone.Carambole)));
        if (ben == null) return;
        table.Until(() => ben.Ended != null);
        Assert.Equal((50, 100L, 150, MatchEndedResponse.PLAYER_LEFT), (ben.Gain, ben.Points, ben.Ended!.Coins, ben.Ended.Reason));
    }

    [Fact]
    public void AMatchInWhichNobodyPlaysEnds()
    {
        var (anna, ben) = Meet();
        for (int shot = 1; shot <= 6; shot++)
        {
            Assert.Equal(1, table.Server.Matches.Count);
            table.Until(() => anna.Hashes.Count == shot && ben.Hashes.Count == shot);
            var sleeper = anna.HasTurn ? anna : ben;
            sleeper.Send(sleeper.CreateShot(change: shot => shot.IsSimulateAction = true));
            sleeper.Request(ExtensionRequestTypes.GAME_REQUEST_LOST_ACTIONS, new() { ["l"] = shot - 1 });
        }
        table.Until(() => anna.Ended != null && ben.Ended != null);
        Assert.Equal((-25, -25, MatchEndedResponse.NOBODY_PLAYS), (anna.Gain, ben.Gain, anna.Ended!.Reason));
    }

    [Fact]
    public void APlayerWhoCantPayTheStakeIsSentTheirCurrentData()
    {
        var anna = new MatchPlayer(table, "Anna");
        anna.LookForMatch(LuxuryVenue.NAME);
        table.Until(() => anna.Guest.Heard.Any(line => line.StartsWith(ExtensionRequestTypes.SYNC_SESSION_PLAYER_RESPONSE)));
        table.Clock.Advance(TimeSpan.FromSeconds(10));
        table.Turn();
        Assert.Equal((0, 0), (anna.Gain, table.Server.Matches.Count));
    }

    /// <summary>
    /// Offline, closing the game also stops the server in it, and the match waits for the player. Stakes are paid back if the
    /// server was killed, or if it stopped before its players left and they don't return.
    /// </summary>
    [Theory]
    [InlineData(false, true, true, -100)]
    [InlineData(false, true, false, -100)]
    [InlineData(false, false, false, 0)]
    [InlineData(true, false, false, 0)]
    public void AMatchGoesOnAfterAStop(bool isKilled, bool leavesFirst, bool comesBack, int gain)
    {
        string folder = Directory.CreateTempSubdirectory("matches").FullName;
        try
        {
            string left = folder;
            int before, shots;
            ulong hash;
            using (var first = new Table(folder))
            {
                var anna = new MatchPlayer(first, "Anna");
                before = first.Server.Coins.Balance(1);
                anna.LookForMatch();
                first.Turn();
                first.Clock.Advance(TimeSpan.FromSeconds(10));
                first.Until(() =>
                {
                    first.Pass(TimeSpan.FromMilliseconds(5));
                    if (anna.Hashes.Count < 6) anna.Play();
                    return anna.Hashes.Count == 6;
                });
                // Anna's last shot may still be on its way.
                first.Until(() => first.Server.Matches.Matches.Single().Table.ActionCount == 6);
                (shots, hash) = (anna.Hashes.Count, anna.Hashes[^1]);
                if (leavesFirst)
                {
                    var session = first.Server.Sessions.Single();
                    anna.Guest.Client.Dispose();
                    // The server stops before it has logged her out.
                    first.Until(() => !session.IsOpen);
                }
                if (isKilled) left = Table.Kill(folder);
            }
            using var next = new Table(left);
            Assert.Equal(isKilled ? 0 : 1, next.Server.Matches.Count);
            if (comesBack)
            {
                var anna = new MatchPlayer(next, "Anna");
                next.Until(() => anna.Hashes.Count >= shots);
                Assert.Equal(hash, anna.Hashes[shots - 1]);
                anna.Request(ExtensionRequestTypes.MATCH_QUIT_PLAYER);
            }
            for (int second = 0; second < 150; second++)
            {
                next.Until(() => !next.Server.IsWorkingOut);
                next.Pass(TimeSpan.FromSeconds(1));
                next.Turn();
            }
            Assert.Equal((0, before + gain), (next.Server.Matches.Count, next.Server.Coins.Balance(1)));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    [Fact]
    public void MatchesAndPaymentsWaitWhileTheDiskIsFull()
    {
        string folder = Directory.CreateTempSubdirectory("matches").FullName;
        using (var full = new Table(folder))
        {
            MatchPlayer anna = new(full, "Anna"), ben = new(full, "Ben");
            foreach (var player in new[] { anna, ben }) player.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode);
            Run("CREATE TRIGGER full BEFORE INSERT ON matches BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END");
            Wait();
            Assert.Equal((false, 0, 0), (anna.IsAtTable, anna.Gain, ben.Gain));
            Run("DROP TRIGGER full");
            Wait();
            full.Until(() => anna.Hashes.Count + ben.Hashes.Count == 2);
            Run("CREATE TRIGGER full BEFORE UPDATE ON matches BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END");
            anna.Request(ExtensionRequestTypes.DRAW_PROPOSE_REQUEST);
            full.Until(() => ben.Guest.Heard[^1].StartsWith(ExtensionRequestTypes.DRAW_PROPOSE_RESPONSE));
            ben.Request(ExtensionRequestTypes.DRAW_ACCEPT_REQUEST);
            full.Until(() => full.Server.Matches.Count == 0);
            ben.Report(winner: null);
            Wait();
            Assert.Equal((-100, -100), (anna.Gain, ben.Gain));

            Run("DROP TRIGGER full");
            Wait();
            Assert.Equal((-25, -25), (anna.Gain, ben.Gain));
            ben.Guest.Client.Disconnect();
            ben.Enter();
            Assert.Empty(ben.Guest.Answer!.MissedMatches);

            void Wait()
            {
                for (int second = 0; second < 15; second++)
                {
                    full.Clock.Advance(TimeSpan.FromSeconds(1));
                    full.Turn();
                }
            }
        }
        Directory.Delete(folder, recursive: true);

        void Run(string sql) => Table.Change(folder, sql);
    }

    [Fact]
    public void AServerForSeveralPlayersSendsThemHomeWhenItsDiskIsFull()
    {
        string folder = Directory.CreateTempSubdirectory("matches").FullName;
        using (var full = new Table(folder))
        {
            full.Server.Listen(IPAddress.Loopback, 0);
            var anna = new MatchPlayer(full, "Anna");
            Table.Change(folder,
                "CREATE TRIGGER full BEFORE INSERT ON matches BEGIN SELECT RAISE(ABORT, 'database or disk is full'); END");
            anna.LookForMatch();
            full.Turn();
            full.Clock.Advance(TimeSpan.FromSeconds(10));
            full.Until(() => anna.Guest.Heard.Exists(
                line => line.StartsWith(ExtensionRequestTypes.IS_SERVER_UNDER_MAINTENANCE_RESPONSE)));

            Table.Change(folder, "DROP TRIGGER full");
            full.Clock.Advance(TimeSpan.FromSeconds(20));
            full.Turn();
            Assert.Equal((0, 0), (full.Server.Matches.Count, anna.Gain));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Over slow connections that break again and again.</summary>
    [Theory]
    [InlineData(GameZone.Carambole, PoolRules.FrenchMode, 0, 1, 2, 3)]
    [InlineData(GameZone.EightBall, PoolRules.StandardMode, 1, 2)]
    [InlineData(GameZone.NineBall, PoolRules.StandardMode, 6)]
    public void BothClientsAndTheServerAgreeOnManyMatches(string zone, string mode, params int[] seeds)
    {
        foreach (int seed in seeds)
        {
            var random = new Random(seed);
            MatchPlayer[] players = [new(table, $"Anna{seed}", zone, seed), new(table, $"Ben{seed}", zone, -seed)];
            foreach (var player in players) player.LookForMatch(PassportVenue.NAME, mode);
            table.Until(() => players.All(player => player.IsAtTable));
            int[] nextChange = [random.Next(20), random.Next(20)];

            Play(until: () =>
            {
                int actions = players.Max(player => player.Hashes.Count);
                for (int place = 0; place < 2; place++)
                {
                    var player = players[place];
                    bool isAway = !player.Guest.Client.IsConnected;
                    if (actions < nextChange[place] && !(isAway && !players[1 - place].Guest.Client.IsConnected)) continue;
                    nextChange[place] = actions + (isAway ? random.Next(20) : random.Next(3));
                    if (isAway) player.Enter();
                    else player.Guest.Client.Disconnect();
                    player.Guest.Lag = random;
                }
                return table.Server.Matches.Count == 0;
            }, players);
            table.Until(() => players.Any(player => player.Match!.IsOver));

            var witness = players.First(player => player.Match!.IsOver);
            string[] ids = [.. players.Select(player => $"{table.Server.Accounts.FindByName(player.Name)!.Id}")];
            var info = table.Server.MatchRecords.Find(table.Server.MatchRecords.ListOf(zone, ids)).Single().matchFinishInfo;
            var first = info.results["server"].firstPositionNames;
            Assert.Equal(
                witness.Match!.Winner is { } winner ? [winner.Username] : players.Select(player => player.Name), first);
            Assert.Equal(
                players.Select(player => witness.Match.GetScore(player.Name)),
                ids.Select(id => info.scores.TryGetValue(id, out int score) ? score : (int?)null));
            foreach (var player in players)
            {
                if (player.Match!.IsOver) Assert.Equal(witness.Hashes, player.Hashes);
                // Otherwise the client would show the end before the last ball has come to rest.
                Assert.Equal("", player.Ended?.Reason ?? "");
                Assert.Equal(!first.Contains(player.Name) ? -100 : first.Count == 2 ? -25 : 50, player.Gain);
            }
        }
    }

    /// <summary>Lets a newcomer play against house players and give up each time.</summary>
    void PlayAgainAndAgain(Action<MatchPlayer, SfsRoom> look)
    {
        const int matches = 12;
        var player = new MatchPlayer(table, "New", coins: matches * 100);
        for (int i = 0; i < matches; i++)
        {
            player.LookForMatch();
            table.Turn();
            table.Clock.Advance(TimeSpan.FromSeconds(10));
            table.Until(() => player.IsAtTable);
            look(player, player.Guest.Client.JoinedRooms.Single());
            player.Request(ExtensionRequestTypes.MATCH_QUIT_PLAYER);
            table.Until(() => !player.IsAtTable);
        }
    }

    (MatchPlayer, MatchPlayer) Meet()
    {
        var (anna, ben) = (new MatchPlayer(table, "Anna", seed: 1), new MatchPlayer(table, "Ben", seed: 2));
        anna.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode, PoolRules.CaramboleMode);
        ben.LookForMatch(PassportVenue.NAME, PoolRules.FrenchMode);
        table.Until(() => anna.IsAtTable && ben.IsAtTable);
        return (anna, ben);
    }

    /// <summary>Lets time pass for the server, while the clients neither hear nor say anything.</summary>
    void Pass(int seconds)
    {
        for (int step = 0; step < 4 * seconds; step++)
        {
            table.Until(() => !table.Server.IsWorkingOut);
            table.Clock.Advance(TimeSpan.FromSeconds(0.25));
            table.Server.Advance();
        }
    }

    void Turn()
    {
        for (int turn = 0; turn < 10; turn++) table.Turn();
    }

    /// <summary>Plays until all players have reported the result and left the table.</summary>
    void Play(params MatchPlayer[] players)
    {
        Play(until: () => players.All(player => player.IsOver) && table.Server.Matches.Count == 0, players);
        Play(until: () =>
        {
            table.Pass(TimeSpan.FromSeconds(1));
            return players.All(player => !player.IsAtTable);
        }, players);
    }

    void Play(Func<bool> until, params MatchPlayer[] players) => table.Until(() =>
    {
        if (until()) return true;
        table.Pass(TimeSpan.FromMilliseconds(100));
        foreach (var player in players) player.Play();
        return false;
    });
}
