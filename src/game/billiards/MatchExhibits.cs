/*
 * Fills the gallery with staged matches and endings, using data made up here in place of a
 * server's. Offline exhibits start through OfflineMatchStarter. Online ones go through Finish,
 * which has Prepare build the match, launches it, books a result and then ends the match. Later
 * connects launching with what follows: it waits for the match to begin and hands over the
 * injector of the match's own context, from which PlayerManager and MatchFinisher are taken.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Billiards;

/// <summary>Exhibits of matches and of their possible endings.</summary>
static class MatchExhibits
{
    /// <summary>How long a match takes to begin, in milliseconds.</summary>
    const int MatchStart = 1000;

    /// <summary>How long the summary takes to make room for the result, in milliseconds.</summary>
    const int ResultStart = 500;

    /// <summary>
    /// Names the second player in Prepare and begins the nine invented names in the ranking, which
    /// add an id such as r1.
    /// </summary>
    const string Opponent = "Wilhelmina_the_Great";

    const string TableSounds = "Gallery/Table Sounds";

    /// <summary>
    /// AddTo refers to the soundboard only by its template name, so this registration has to come
    /// before that panel is opened.
    /// </summary>
    public static void LoadLayouts(Stage stage) => stage.Templates[TableSounds] = TableSoundboardView.Create;

    public static void AddTo(Gallery gallery)
    {
        gallery.AddPanel("Sounds of the table", TableSounds);
        gallery.Add("Match", services => services.Get<OfflineMatchStarter>().Start());
        gallery.Add("Match, first to six", services =>
        {
            var (matches, configurator) = (services.Get<OfflineMatchStarter>(), services.Get<MatchSessionConfigurator>());
            matches.SetUp();
            // The mode has to be set between SetUp and Launch, because GameContext reads the
            // match's TypeModeA when it picks the turn analizer.
            configurator.GetMatch()!.TypeModeA = new CaramboleMode();
            configurator.SetNoConfigurableOfflinePlayerConfig();
            matches.Launch();
            Later(services, match =>
            {
                var players = match.Get<PlayerManager>().Players.Cast<PoolPlayer>().ToList();
                (players[0].TurnCount, players[0].CarambolesCount) = (12, 4);
                (players[1].TurnCount, players[1].CarambolesCount) = (11, 0);
            });
        });
        foreach (string zone in (string[])[GameZone.Carambole, GameZone.EightBall, GameZone.NineBall])
        {
            gallery.Add($"Rules, {zone}",
                services => services.Get<IPanelLoader>().Go(new PopUpPanelLoaderModel(RulesView.ResourceOf(zone))));
        }
        gallery.Add("Match, draw", services =>
        {
            services.Get<OfflineMatchStarter>().Start();
            Later(services, match => match.Get<MatchFinisher>().FinalizeWithDraw());
        });
        gallery.Add("Match online, won", services => Finish(
            services, Won, reason: Trans.Vars(Trans.Game.opponent_gave_up, ("player", Opponent))));
        gallery.Add("Match online, lost", services => Finish(services, Lost));
        // Starts the player from a score of 0 instead of the usual 120.
        gallery.Add("Match online, new level", services => Finish(services, Won, summary => summary.ShowResultInfo(), points: 0));
        gallery.Add("Match online, result", services => Finish(services, Won, summary =>
        {
            summary.ShowResultInfo();
            // AnswerWithRanking looks for the player's row in the summary and throws if there is
            // none, so it must wait until the result is laid out.
            services.Get<MyTimer>().SetTimeout(() => AnswerWithRanking(services), ResultStart);
        }));
        gallery.Add("Match online, result to share", services => Finish(services, Won, summary =>
        {
            summary.ShowResultInfo();
            services.Get<Stage>().Root.GetInTree<MatchSummaryResultView>().Single().ShareButton.IsActive = true;
        }));
    }

    /// <summary>
    /// Relies on the seats that Prepare hands out: this player under 0, the opponent under 1. Lost
    /// swaps the two.
    /// </summary>
    static MatchResult Won(AbstractMatch match) => new([match.Players[0]], [match.Players[1]]);

    static MatchResult Lost(AbstractMatch match) => new([match.Players[1]], [match.Players[0]]);

    /// <summary>
    /// The result is made by a function because it needs the players of a match that Prepare has
    /// yet to create. The optional last step runs after Finalize, since it needs the summary view
    /// on the scene.
    /// </summary>
    static void Finish(
        Injector services, Func<AbstractMatch, MatchResult> end, Action<MatchSummaryView>? then = null, int points = 120,
        string reason = "")
    {
        var match = Prepare(services, points);
        services.Get<MatchLauncher>().Launch(match);
        Later(services, context =>
        {
            var result = end(match);
            // Index numbers the winner 0 and the loser 1, which gives them 47 and 38 points.
            foreach (var (place, player) in result.FirstPositionPlayers.Concat(result.SecondPositionPlayers).Index())
                ((PoolPlayer)player).CarambolesPoints = 47 - 9 * place;
            // Booked before Finalize, so that the result is already in MatchEndings when the match
            // ends.
            Book(context, match, result);
            context.Get<MatchFinisher>().Finalize(result, reason);
            then?.Invoke(services.Get<Stage>().Scene!.GetInTree<MatchSummaryView>().Single());
        });
    }

    /// <summary>Adds the result that a server would send.</summary>
    static void Book(Injector services, AbstractMatch match, MatchResult result)
    {
        // Points holds one entry per place, first place at index 0. Coins stays 0 unless a player
        // in first position is human, and it depends on the bet of the match's venue.
        bool isDraw = result.IsDraw();
        services.Get<MatchEndings>().Add(new()
        {
            MatchId = match.Id,
            FirstPositionNames = [.. result.FirstPositionPlayers.Select(player => player.Username)],
            SecondPositionNames = [.. result.SecondPositionPlayers.Select(player => player.Username)],
            Points = [.. new[] { 0, 1 }.Select(
                place => MatchEarnings.Points(match.Venue!.Bet, 2, isCouples: false, isDraw, place))],
            Coins = result.FirstPositionPlayers.Any(player => player.IsHuman())
                ? MatchEarnings.FirstPositionCoins(match.Venue!.Bet, 2, isCouples: false, isDraw) : 0,
        });
    }

    /// <summary>Creates an online match from the data that a server would send.</summary>
    static AbstractMatch Prepare(Injector services, int points)
    {
        var config = services.Get<ApplicationConfiguration>();
        var session = services.Get<ISession>();
        // A player who is already in the session is kept; only an empty session gets an invented
        // one, because the lines below need a player.
        if (session.Player == null)
        {
            var record = new PlayerDto { userId = "anna", username = "Anna", coin = new() { amount = 1000 } };
            session.SavePlayer(new(record, services.Get<IZoneConfiguration>().AppZone, new() { SessionToken = "anna" }));
        }
        // Passes the difference, so the score ends at the wanted value whatever it was: from 300
        // with 120 wanted, the change is -180.
        session.Player!.IncreaseScore(points - session.Player.Points);
        var configurator = services.Get<MatchSessionConfigurator>();
        configurator.SetUpOnlineMatch(new()
        {
            [RoomVariables.VENUE] = PassportVenue.NAME,
            [RoomVariables.GAME_MODE_PREFIX + "1"] = config.GetDefaultGameModeA()!.Name,
            [RoomVariables.PLAYERS_MODE] = Players2Mode.NAME,
            [RoomVariables.NFC_PLAYER_NAMES_PREFIX] = new SfsArray(),
            [RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX + "0"] = new SfsObject
            {
                ["userId"] = session.Player.UserId,
                ["username"] = session.Player.Username,
                ["scores"] = Scores(points),
            },
            [RoomVariables.PLAYER_AS_SFSOBJECT_PREFIX + "1"] = new SfsObject
            {
                ["userId"] = "opponent",
                ["username"] = Opponent,
                ["scores"] = Scores(12_345),
                ["vipStatus"] = new SfsObject { ["vipEnable"] = true },
            },
        });
        return configurator.GetMatch()!;

        SfsArray Scores(long amount) => [new SfsObject
        {
            ["zoneAlias"] = services.Get<IZoneConfiguration>().AppZone,
            ["amount"] = amount,
        }];
    }

    /// <summary>Provides a ranking of ten players. This player is among them and has just overtaken some.</summary>
    static void AnswerWithRanking(Injector services)
    {
        var player = services.Get<ISession>().Player!;
        string[] ids = [.. Enumerable.Range(1, 9).Select(number => $"r{number}")];
        // The ranking rows below carry only ids and amounts, so the names belonging to the ids are
        // supplied first.
        services.Get<PlayerInfoManager>().AddPlayersDtos(
            ids.Select(id => new PlayerDto { userId = id, username = Opponent + id }));
        // Puts the player between r4 and r5, the fifth of ten rows.
        var listed = ids.Take(4).Append(player.UserId).Concat(ids.Skip(4));
        // Amounts fall by 7919 a row, from 1234567 to 1163296, so the list stays in descending
        // order. Guests get a list by index from 0. Others get one by user id from 1217, which
        // puts the player, in row 4, at index 1221.
        services.Get<HighscoreProvider>().AddResponse(new()
        {
            Temporality = HighscoreRequest.TEMPORALITY_TOTAL,
            Filter = HighscoreRequest.FILTER_ALL,
            ListBy = player.IamAnyKindGuest() ? HighscoreRequest.LIST_BY_INDEX : HighscoreRequest.LIST_BY_USER_ID,
            UserId = player.IamAnyKindGuest() ? "" : player.UserId,
            FromIndex = player.IamAnyKindGuest() ? 0 : 1217,
            Highscores = [.. listed.Select((id, row) => $"{id}:{1_234_567 - row * 7919}")],
        });
        services.Get<Stage>().Root.GetInTree<RankingRowMatchSummaryInfoView>()
            .First(row => row.User.Text == player.ShownName()).ShowEarned(12);
    }

    /// <summary>
    /// Waits a fixed time rather than for a signal. If the scene shown by then is not a match with
    /// a context, the action is dropped silently.
    /// </summary>
    static void Later(Injector services, Action<Injector> act) => services.Get<MyTimer>().SetTimeout(
        () =>
        {
            if (services.Get<Stage>().Scene!.Get<GameStrange>() is { Context: { } match }) act(match.Injector);
        }, MatchStart, persistent: true);
}
