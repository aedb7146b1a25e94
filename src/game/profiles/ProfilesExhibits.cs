/*
 * Registers gallery entries that open the ranking, player, profile and match panels with invented
 * data. AddTo wraps each entry so that the flags and forty player records are loaded first; then
 * the entry's own steps open a panel and hand ids or records to a provider or straight to the
 * view. A player is known here by a number, which Id, Points and CreateRecord turn into data, so
 * the same number gives the same player in different panels.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Lobby;
using Zorvanta.Contract.Match;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Profiles;

/// <summary>The panels of this folder in the gallery, with made-up players.</summary>
static class ProfilesExhibits
{
    /// <summary>
    /// Players 0 to 39 have stored records. A list that refers to players by id has to stay within
    /// this range to find them.
    /// </summary>
    const int Crowd = 40;

    static readonly string[] Names = ["Lucia_77", "Wilhelmina_Grea", "Benno", "Ida", "Rafael-M", "Solveig", "Paco1990"];
    static readonly string[] Venues =
        [LuxuryVenue.NAME, PassportVenue.NAME, TuristVenue.NAME, PriorityVenue.NAME, BusinessVenue.NAME];

    /// <summary>
    /// The empty code is the unknown country; the index wraps, so it falls to players 2, 8, 14 and
    /// so on.
    /// </summary>
    static readonly string[] Countries = ["ES", "FR", "", "BR", "AR", "DE"];

    public static void AddTo(Gallery gallery)
    {
        Add("Ranking", services =>
        {
            // The session player is number 1, who is also in the list, and player 2, id "-3", is a
            // friend, so the ranking holds the player's own row and a friend's.
            services.Get<ISession>().SavePlayer(new(CreateRecord(1), GameZone.Carambole, new() { FriendIds = [Id(2)] }));
            Open<HighscoreView>(services, HighscoreView.RESOURCES_NAME);
            // Takes the place of the server's answer. The scores fall with the rank: 12345678,
            // 6172839, 4115226.
            services.Get<HighscoreProvider>().AddResponse(new()
            {
                Temporality = HighscoreRequest.TEMPORALITY_TOTAL,
                Filter = HighscoreRequest.FILTER_ALL,
                ListBy = HighscoreRequest.LIST_BY_INDEX,
                UserId = services.Get<ISession>().Player?.UserId ?? "",
                Highscores = [.. Enumerable.Range(0, HighscoreRequest.PageSize).Select(i => $"{Id(i)}:{12_345_678 / (i + 1)}")],
            });
        });
        Add("Ranking, nobody yet", services =>
        {
            Open<HighscoreView>(services, HighscoreView.RESOURCES_NAME);
            services.Get<HighscoreProvider>().AddResponse(new()
            {
                Temporality = HighscoreRequest.TEMPORALITY_TOTAL,
                Filter = HighscoreRequest.FILTER_ALL,
                ListBy = HighscoreRequest.LIST_BY_INDEX,
                UserId = services.Get<ISession>().Player?.UserId ?? "",
            });
        });
        Add("Players", services =>
        {
            Open<UsersOnlineView>(services, UsersOnlineView.RESOURCES_NAME).Show(UsersOnlineView.Online);
            // Each entry is id, points and status, split by bars. Numbers 2, 5, 8 and so on are in
            // a match, whatever status their records have; player 2 begins "-3|411522|".
            services.Get<OnlinePlayerProvider>().AddPlayerIds(new()
            {
                PlayerResponseData = [.. Enumerable.Range(0, Crowd).Select(
                    i => $"{Id(i)}|{Points(i)}|{(i % 3 == 2 ? PlayerStatusDto.ONLINE_MATCH : PlayerStatusDto.IDLE)}")],
            });
        });
        Add("Players, no friends", services =>
            Open<UsersOnlineView>(services, UsersOnlineView.RESOURCES_NAME).Show(UsersOnlineView.Friends));
        Add("Player, what one can do", services =>
        {
            services.Get<PlayerActions>().Offer(CreatePlayer(1));
        });
        Add("Profile", services => ShowProfile(services, 1, friends: 15));
        // Number 2 has no medals, VIP status, cue or country, which together with the empty friend
        // list shows the profile at its barest.
        Add("Profile, newcomer", services => ShowProfile(services, 2, friends: 0));
        Add("Profile, one's own", services =>
        {
            // Made from the same record as the profile below, so both have the id "-2" and
            // Player.Is takes them for one player.
            services.Get<ISession>().SavePlayer(new(CreateRecord(1), GameZone.Carambole, new()));
            ShowProfile(services, 1, friends: 15);
        });
        Add("Profile, medals", services => Open<UserProfileMedalsView>(services, UserProfileMedalsView.RESOURCES_NAME)
            .ShowMedals(CreateRecord(1).rankingMedals));
        Add("Matches", services =>
        {
            Open<MatchesListView>(services, MatchesListView.RESOURCES_NAME).SetAsCurrent();
            // The match times count back from Now, so the server's clock is given the same moment.
            services.Get<IServerDatetimeProvider>().Add(Now);
            services.Get<MatchListProvider>().AddMatches(new()
            {
                Type = MatchListRequest.RUNNING_MATCHES_LIST,
                MatchIds = [.. Enumerable.Range(0, Crowd).Select(Id)],
            });
            // The list above holds only ids; these records have the same ids and supply the
            // details.
            services.Get<MatchInfoProvider>().AddMatchesDtos(
                [.. Enumerable.Range(0, Crowd).Select(i => CreateMatchRecord(i, isOpen: true))]);
        });
        Add("Match, details", services =>
            Open<MatchInfoView>(services, MatchInfoView.RESOURCES_NAME).BindMatch(CreateMatch(1)));
        Add("Match, details of a draw", services =>
            Open<MatchInfoView>(services, MatchInfoView.RESOURCES_NAME).BindMatch(CreateMatch(2)));

        // The gallery can be the first scene, before the flags are loaded.
        void Add(string name, Action<Injector> show) => gallery.Add(name, services =>
        {
            services.Get<Flags>().Load();
            // Runs before the entry's own steps, because lists and friends are passed as bare ids,
            // and the names and avatars are in these records.
            services.Get<PlayerInfoManager>().AddPlayersDtos(Enumerable.Range(0, Crowd).Select(CreateRecord));
            show(services);
        });
    }

    /// <summary>
    /// Fixed, so that the ages of the matches are the same in each run. AddMinutes keeps the UTC
    /// kind, which the "O" format writes out with the time.
    /// </summary>
    static DateTime Now => new(2026, 3, 14, 20, 0, 0, DateTimeKind.Utc);

    /// <summary>
    /// The friends are the ids from number 0 upwards, so the count should not exceed Crowd.
    /// </summary>
    static void ShowProfile(Injector services, int number, int friends)
    {
        var player = CreatePlayer(number);
        var view = Open<UserProfileView>(services, UserProfileView.RESOURCES_NAME);
        view.BindPlayer(player);
        view.RankingView.BindRanking(new() { TotalRanking = 834_211, MonthRanking = 12 }, hasPoints: true);
        view.FriendsView.BindFriends([.. Enumerable.Range(0, friends).Select(Id)]);
    }

    static T Open<T>(Injector services, string panel) where T : Component =>
        services.Get<IPanelLoader>().Go<T>(new DefaultPanelLoaderModel(panel));

    /// <summary>
    /// Number 0 gives "-1" and 39 gives "-40". An id is never empty, so Player.Is compares these
    /// players by id and not by name.
    /// </summary>
    static string Id(int number) => $"-{number + 1}";

    /// <summary>
    /// Whole-number division, falling as the number grows: 0 has 1234567 points, 1 has 617283.
    /// Adding 1 keeps number 0 from dividing by zero.
    /// </summary>
    static long Points(int number) => 1_234_567 / (number + 1);

    static Player CreatePlayer(int number) => new(CreateRecord(number), GameZone.Carambole);

    /// <summary>
    /// The remainders mix the cases. Numbers 1, 4, 7 are VIPs with a cue of their own, and 4 and 10
    /// are also premium, since a remainder of 4 by 6 is always one of 1 by 3. Players 3 and 5 have
    /// another game kind open and, being odd, are idle and not offline.
    /// </summary>
    static PlayerDto CreateRecord(int number)
    {
        string name = number < Names.Length ? Names[number] : $"Player_{number}";
        return new()
        {
            userId = Id(number),
            username = name,
            zoneAlias = number switch { 3 => GameZone.EightBall, 5 => GameZone.NineBall, _ => GameZone.Carambole },
            avatar = HouseAvatar.Create(name).AvatarDto,
            cue = number % 3 == 1 ? "cdiamond" : "",
            vipStatus = new() { vipEnable = number % 3 == 1, premiumEnable = number % 6 == 4 },
            location = new() { countryCode = Countries[number % Countries.Length] },
            playerStatus = new() { status = number % 2 == 1 ? PlayerStatusDto.IDLE : PlayerStatusDto.OFFLINE },
            scores = { new() { zoneAlias = GameZone.Carambole, amount = Points(number) } },
            rankingMedals = number == 1
                ? [Medal("january", "first"), Medal("september", "top100"), Medal("may", "third"), Medal("december", "second")]
                : [],
        };
    }

    static RankingMedal Medal(string month, string medal) =>
        new() { game = GameZone.Carambole, year = 2025, month = month, medal = medal };

    /// <summary>
    /// Player 1 meets player number + 2, in the order that the record uses for ids and names: match
    /// 1 is against player 3, match 2 against player 4.
    /// </summary>
    static MatchInfo CreateMatch(int number) => new(CreateMatchRecord(number), [CreatePlayer(1), CreatePlayer(number + 2)]);

    static MatchDto CreateMatchRecord(int number, bool isOpen = false)
    {
        string[] names = [CreateRecord(1).username, CreateRecord(number + 2).username];
        // Match 2 is a draw at 38 each, with both names in first position. Otherwise parity
        // decides, and the scores and the name lists must agree on it: in match 1 the opponent has
        // 47 and names[1] comes first; in match 4 the opponent has 27 and names[0] does.
        bool isDraw = number % 3 == 2;
        return new()
        {
            id = Id(number),
            createdAt = Now.AddMinutes(-7 * (number + 1)).ToString("O"),
            closedAt = Now.AddMinutes(-6 * (number + 1)).ToString("O"),
            playerIds = [Id(1), Id((number + 2) % Crowd)],
            venue = new() { name = Venues[number % Venues.Length], bet = 50_000 },
            matchConfig = new() { modes = [new() { name = Players2Mode.NAME }, new() { name = "frenchBilliard" }] },
            state = new() { state = isOpen ? MatchStateDto.OPEN : MatchStateDto.CLOSED },
            matchFinishInfo = new()
            {
                isInvalid = number % 5 == 4,
                scores = isOpen ? [] : new() { [Id(1)] = 38, [Id((number + 2) % Crowd)] = isDraw ? 38 : number % 2 == 0 ? 27 : 47 },
                results =
                {
                    ["server"] = new()
                    {
                        firstPositionNames = isDraw ? [.. names] : [names[number % 2]],
                        secondPositionNames = isDraw ? [] : [names[1 - number % 2]],
                    },
                },
            },
        };
    }
}
