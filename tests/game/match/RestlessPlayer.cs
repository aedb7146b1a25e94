using Zorvanta.Contract.Match;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Account;
using Zorvanta.Game.Billiards;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Physics;
using Zorvanta.Rules;

namespace Zorvanta.Game.Tests.Match;

/// <summary>
/// Plays one match with the real game, from the search to the result, over a connection that breaks at any moment. Fails if the
/// player gets stuck, sees another table than the opponent, or is shown a result that the server hasn't stored.
/// </summary>
sealed class RestlessPlayer
{
    /// <summary>How often the player acts, in seconds.</summary>
    public const double Step = 0.1;

    /// <summary>How many seconds the game may take to return to the table.</summary>
    const double LongestWayBack = 40;

    readonly OnlineGame game;
    readonly Random random;
    readonly Dictionary<string, ulong> tables;
    readonly int coinsBefore;
    readonly List<MatchFinishInfo> endings = [];
    double nextCut, onTheWay, atHome;
    int shotAt = -1;
    bool isEndCut;

    /// <param name="tables">The state of the table before each shot of each match, as the players have seen it.</param>
    public RestlessPlayer(OnlineGame game, Random random, Dictionary<string, ulong> tables)
    {
        (this.game, this.random, this.tables) = (game, random, tables);
        coinsBefore = game.Server!.Coins.Balance(Id);
        nextCut = random.NextDouble() * 20;
        game.Get<MatchManager>().Finished.Add(endings.Add);
    }

    public long Id => long.Parse(game.Get<Session>().Player!.UserId);

    /// <summary>Whether the match is over, and the player sees its result or the lobby.</summary>
    public bool HasPlayed => Record?.state.IsOpen() == false && game.Line!.IsOpen
        && (game.Scene == "Home" || game.Stage.Root.GetInTree<MatchSummaryView>().Any());

    MatchDto? Record => game.Server!.MatchRecords.Find(
        [.. game.Server.MatchRecords.ListOf(game.Get<Session>().Player!.ZoneAlias, [$"{Id}"]).Take(1)]).SingleOrDefault();

    bool IsReady => game.Scene == "Match" && game.Line!.IsOpen
        && Of<StateMachine>().Is<ShotCommand>()
        // The cue of a received shot is shown for a moment before it hits the ball.
        && Of<PoolBoardManager>().GetCueBall().Ball.vel.Module() == 0
        && Of<ActionProvider>().CountPendingActions() == 0 && !game.Get<Resyncronizer>().IsResyncronizing();

    /// <summary>Does what a player would do now.</summary>
    public void GoOn()
    {
        if (Record is not { } match) Search();
        else if (match.state.IsOpen()) Play(match);
        else if (!isEndCut) CutAtTheEnd();
        if ((nextCut -= Step) > 0) return;
        Cut();
        game.Line!.Lag = random.NextDouble() * 2;
    }

    public void CompareWithServer()
    {
        var (server, player) = (game.Server!, game.Get<Session>().Player!);
        var record = Record!;
        Assert.Equal(server.Coins.Balance(Id), player.Coins);
        Assert.Equal(server.Scores.Find([Id], player.ZoneAlias).GetValueOrDefault(Id), player.Points);
        var result = record.matchFinishInfo.results["server"];
        bool hasWon = !result.IsDraw() && result.firstPositionNames.Contains(player.Username);
        Assert.Equal((1, hasWon ? 1 : 0), server.MatchRecords.FindTally($"{Id}", player.ZoneAlias));
        if (endings is not [var told]) return;
        Assert.Equal(hasWon, told.HasWon(player));
        Assert.Equal(player.Coins - coinsBefore + record.venue.bet, told.GetEarnings(player).Coins);
        Assert.Equal(player.Points, told.GetEarnings(player).Points);
    }

    void Search()
    {
        atHome = game.Scene == "Home" ? atHome + Step : 0;
        if (atHome < 1) return;
        atHome = 0;
        game.Get<ISceneController>().Go(LobbyScenes.Limbo);
    }

    void Play(MatchDto match)
    {
        onTheWay = IsReady || game.Scene == "Match" && !game.Get<Resyncronizer>().IsResyncronizing() ? 0 : onTheWay + Step;
        Assert.True(onTheWay < LongestWayBack, $"{game.Get<Session>().Player?.Username} is stranded in {game.Scene}.");
        if (!IsReady) return;

        int actions = Of<ActionProvider>().LastActionIdOnBuffer();
        string place = $"{match.id}, after action {actions}";
        ulong table = Of<PhysicEngine>().Hash();
        Assert.True(tables.TryAdd(place, table) || tables[place] == table, $"The tables differ in match {place}.");
        if (!Of<TurnManager>().IsHumanTurn || shotAt == actions) return;
        shotAt = actions;
        var scene = game.Stage.Scene;
        Of<ComputerPlayer>().GetAction(shot =>
        {
            if (game.Stage.Scene != scene || !IsReady) return;
            // Places the cue ball, and shoots at once.
            if (Of<PoolBoardManager>().IsFaultShot)
                Of<IMatchServer>().SendOptionalAction(new HandBallAction(shot.cueBallX, shot.cueBallY));
            Of<ActionProvider>().AddAction(shot);
        });
    }

    void CutAtTheEnd()
    {
        isEndCut = true;
        if (random.Next(3) == 0) nextCut = random.NextDouble() * 8;
    }

    void Cut()
    {
        nextCut = 10 + random.NextDouble() * 100;
        onTheWay = 0;
        shotAt = -1;
        game.Cut(random.NextDouble() * 5);
    }

    T Of<T>() => game.Stage.Scene!.Get<ContextView>()!.Context!.Injector.Get<T>();
}
