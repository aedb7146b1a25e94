/*
 * Runs complete matches between game clients and a server in simulated time, to find out whether
 * both sides agree on every table, shot and result. Play gives each of two games a RestlessPlayer,
 * which searches, shoots and cuts its own connection, and compares with the server at the end. The
 * other tests put one client against a house player. The helpers at the end look services up in
 * the current scene at each call, because a reconnection can replace the scene.
 */
using System.Collections.Concurrent;
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Match;

/// <summary>Plays whole matches between two clients and the real server, over connections that lag and break.</summary>
public sealed class WholeOnlineMatchTest
{
    /// <summary>
    /// Play picks the entry by seed modulo 4, so any four seeds in a row cover the whole list: seed
    /// 5, for example, plays NineBall.
    /// </summary>
    static readonly (string Zone, string Mode)[] Games =
    [
        (GameZone.EightBall, PoolRules.StandardMode), (GameZone.NineBall, PoolRules.StandardMode),
        (GameZone.Carambole, PoolRules.FrenchMode), (GameZone.Carambole, PoolRules.CaramboleMode),
    ];

    /// <summary>
    /// How many matches to play; ONLINE_MATCHES=500 plays more. FIRST_ONLINE_MATCH=37 begins with that seed, to repeat a match.
    /// </summary>
    static readonly int Matches = int.Parse(Environment.GetEnvironmentVariable("ONLINE_MATCHES") ?? "4");

    static readonly int FirstMatch = int.Parse(Environment.GetEnvironmentVariable("FIRST_ONLINE_MATCH") ?? "0");

    [Fact]
    public void BothPlayersSeeTheSameMatchOverBadConnections()
    {
        // Matches run in parallel, so the failures need a collection that many threads can add to.
        // Catching the error per seed lets the other matches finish, and the message names the
        // seeds to repeat.
        var failures = new ConcurrentBag<string>();
        Parallel.For(FirstMatch, FirstMatch + Matches, seed =>
        {
            try
            {
                Play(seed);
            }
            catch (Exception error)
            {
                failures.Add($"Seed {seed}: {error}");
            }
        });
        Assert.True(failures.IsEmpty, string.Join("\n\n", failures));
    }

    /// <summary>
    /// The server works out the shots of house players itself, because a changed client could make them miss. It must find the
    /// shot that the client has shown.
    /// </summary>
    [Theory]
    [InlineData(GameZone.Carambole, PoolRules.FrenchMode)]
    [InlineData(GameZone.Carambole, PoolRules.FrenchMode, true)]
    [InlineData(GameZone.EightBall, PoolRules.StandardMode)]
    [InlineData(GameZone.NineBall, PoolRules.StandardMode)]
    public void HousePlayersShootAsTheClientHasShown(string zone, string mode, bool reconnects = false)
    {
        // With some racks, the match is over before the house player has shot twice.
        using var anna = new OnlineGame(settings: new() { Zone = zone }).EnterAs("Anna");
        anna.BeginMatch(mode: mode);
        const int enough = 2;
        var shots = new List<(string Shown, string Played)>();
        // Runs whenever an action is added. For a simulated one, it notes what the client's
        // computer player has rated best next to the action that was really played.
        Of<ActionProvider>(anna).Added.Add(action =>
        {
            if (!action.IsSimulateAction) return;
            var scores = Of<ComputerPlayer>(anna).GetAllActionScores();
            // The test's clock may run ahead of the thread that works out the shot. Then nothing was shown.
            if (scores.Count == 0) return;
            // In Carambole the first rated shot is the one shown, in the other games the one with
            // the highest score.
            var shown = zone == GameZone.Carambole ? scores[0] : scores.MaxBy(score => score.Score)!;
            // The shown shot is normalized by the serializer first, since the played one has been
            // through it and the texts are compared exactly.
            shots.Add(($"{anna.Get<ISfsSerializer>().Normalize(shown.Action)}", $"{action}"));
        });
        while (shots.Count < enough)
        {
            // The house player may shoot while this waits, so the count is checked here and again
            // right after, before Anna takes another shot.
            anna.RunUntil(() => shots.Count == enough || IsReady(anna) && IsMyTurn(anna), "turn", atMost: 240);
            if (shots.Count == enough) break;
            var cueBall = Of<PoolBoardManager>(anna).GetCueBall().Ball.pos;
            // A weak shot along x from where the cue ball lies, just to get the turn over to the
            // house player.
            Of<ActionProvider>(anna).AddAction(new ShotAction { x = 1, force = 0.3, cueBallX = cueBall.x, cueBallY = cueBall.y });
            anna.Run(0.1);
            if (!reconnects) continue;
            anna.RunUntil(() => IsReady(anna), "turn of the house player");
            // Breaks the connection once the table is ready for the next shot, so that the shot
            // must match even after the client has restored the match.
            anna.Cut(0);
            anna.Run(0.1);
        }
        Assert.All(shots, shot => Assert.Equal(shot.Shown, shot.Played));
    }

    [Fact]
    public void HousePlayersThinkAboutARematchAndRefuse()
    {
        using var anna = new OnlineGame(settings: new() { Zone = GameZone.NineBall }).EnterAs("Anna");
        anna.BeginMatch();
        while (!anna.Reads(Trans.Challenge.REMATCH))
        {
            // Waits for either event, since the match may end during the house player's turn. The
            // scene is checked again below for that reason.
            anna.RunUntil(() => anna.Reads(Trans.Challenge.REMATCH) || IsReady(anna) && IsMyTurn(anna), "turn or end", atMost: 300);
            if (anna.Scene == "Match" && IsReady(anna)) Of<PoolBoardManager>(anna).ComunicateShot();
            anna.Run(0.1);
        }
        anna.Run(1);
        anna.Click(Trans.Challenge.REMATCH);
        // After 3 seconds the wish for a rematch is visible but not yet refused. The refusal must
        // come within 6 more, and takes the rematch button away.
        anna.Run(3);
        Assert.True(anna.Reads(Trans.Challenge.i_want_rematch) && !anna.Reads(Trans.Challenge.I_can_not_play_now));
        anna.WaitToRead(Trans.Challenge.I_can_not_play_now, atMost: 6);
        Assert.False(anna.Reads(Trans.Challenge.REMATCH));
    }

    static void Play(int seed)
    {
        // Both players draw from this one generator and are served in a fixed order, so the seed
        // settles the course of their actions.
        var random = new Random(seed);
        var (zone, mode) = Games[seed % Games.Length];
        using var anna = new OnlineGame(settings: new() { Zone = zone }, dice: new(seed)).EnterAs("Anna");
        using var ben = new OnlineGame(beside: anna, settings: new() { Zone = zone }).EnterAs("Ben");
        // Shared by both players: whoever first reaches a position stores the hash of the table,
        // and the other's must equal it.
        var tables = new Dictionary<string, ulong>();
        RestlessPlayer[] players = [new(anna, random, tables), new(ben, random, tables)];
        // Half of them look for a match, the others have challenged each other.
        if (random.Next(2) == 0)
        {
            Assert.True(anna.Server!.Matches.Begin(
                zone, VenueConfiguration.Standard[0], mode, [.. players.Select(player => anna.Server.FindSession(player.Id)!)]));
        }
        // Running Anna's game moves Ben's along too. Each pass lasts one Step, because GoOn counts
        // its own timers down by that amount.
        for (double time = 0; !players.All(player => player.HasPlayed); time += RestlessPlayer.Step)
        {
            // An hour of simulated time, not of real time.
            Assert.True(time < 3600, "The match doesn't end.");
            anna.Run(RestlessPlayer.Step);
            foreach (var player in players) player.GoOn();
        }
        anna.Run(5);
        foreach (var player in players) player.CompareWithServer();
    }

    /// <summary>
    /// Ready means that a shot can be taken and no received action is waiting. It doesn't tell
    /// whose turn it is, so callers who need that ask IsMyTurn as well.
    /// </summary>
    static bool IsReady(OnlineGame game) =>
        game.Scene == "Match" && Of<StateMachine>(game).Is<ShotCommand>()
        && Of<ActionProvider>(game).CountPendingActions() == 0;

    static bool IsMyTurn(OnlineGame game) => Of<TurnManager>(game).IsHumanTurn;

    /// <summary>
    /// Needs a scene with a context. IsReady therefore checks the scene's name before it calls
    /// this.
    /// </summary>
    static T Of<T>(OnlineGame game) => game.Stage.Scene!.Get<ContextView>()!.Context!.Injector.Get<T>();
}
