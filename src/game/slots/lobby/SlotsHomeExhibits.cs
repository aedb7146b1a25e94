/*
 * Registers gallery entries that show the slots lobby and its tournaments in chosen states. Each
 * entry lets a visitor in and then passes made-up answers to ServerMessages, so that the game
 * handles them like messages from the server. The lobby entries go to the scene and send a status
 * for each theme a little later, through TellStatus. The tournament entries use ShowTournament,
 * which sends one tournament and opens its panel. Both ways meet in TellTournament, which builds
 * the tournament from a status and an age in seconds.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Avatars;
using Zorvanta.Contract.Players;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Social;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Slots;

/// <summary>The slots lobby and the tournaments in the gallery.</summary>
static class SlotsHomeExhibits
{
    /// <summary>Milliseconds until the lobby is complete.</summary>
    const int SceneStart = 600;

    /// <summary>
    /// Each of these serves as user id and as name, so a ranking can refer to the players directly.
    /// </summary>
    static readonly string[] Rivals = ["Lucia_77", "Benno", "Solveig", "Paco1990", "Ida", "Rafael-M", "Wilhelmina_Grea"];

    public static void AddTo(Gallery gallery)
    {
        Add("Slots", 0, hoursToNext: 7);
        Add("Slots, free coins", 3000, hoursToNext: 24);
        // With coins due, the lobby may open the chests by itself. Closing the panels leaves the
        // card and its button in view, whereas the next entry lets the chests stay.
        Add("Slots, free coins to take", 0, hoursToNext: 0, services => services.Get<IPanelLoader>().CloseAll());
        Add("Slots, chests", 0, hoursToNext: 0);
        gallery.Add("Slots, tournament", services => ShowTournament(services, SlotsTournamentStatus.RUNNING, age: 300));
        gallery.Add("Slots, tournament, nobody yet", services =>
            ShowTournament(services, SlotsTournamentStatus.WAITING, age: 20));
        gallery.Add("Slots, tournament won", services => ShowTournament(services, SlotsTournamentStatus.FINISHED, age: 660));

        void Add(string name, int freeCoins, int hoursToNext, Action<Injector>? then = null) => gallery.Add(name, services =>
        {
            RoadExhibits.LetVisitorIn(services);
            Gallery.GoTo(SlotsScenes.Home, services);
            // The answers have to wait until the scene has been built, because its cards are what
            // shows them.
            services.Get<MyTimer>().SetTimeout(() =>
            {
                foreach (var theme in SlotsThemes.All) TellStatus(services, theme, freeCoins, hoursToNext);
                then?.Invoke(services);
            }, SceneStart, persistent: true);
        });
    }

    static void TellStatus(Injector services, SlotsTheme theme, int freeCoins, int hoursToNext)
    {
        var json = services.Get<ISerializer>();
        // Both times below come from this one reading, so they are exactly hoursToNext apart, and
        // 0 makes the free coins due at once.
        var now = services.Get<TimeProvider>().GetUtcNow();
        services.Get<ServerMessages>().Receive(ExtensionRequestTypes.SUPERSLOTS_STATUS, services.Get<ISfsSerializer>().Serialize(
            new SlotsVenueStatusResponse
            {
                Venue = theme.Name,
                Jackpot = 1_254_300 / theme.Name.Length,
                FreeCoins = freeCoins,
                ServerTime = json.Serialize(now),
                NextFreeCoins = json.Serialize(now.AddHours(hoursToNext)),
            }));
        // The length of the name decides, so the lobby can show waiting and running tournaments
        // side by side.
        if (theme.Name.Length > 5) TellTournament(services, theme.Name, SlotsTournamentStatus.WAITING, age: 20);
        else TellTournament(services, theme.Name, SlotsTournamentStatus.RUNNING, age: 300);
    }

    static void ShowTournament(Injector services, string status, int age)
    {
        RoadExhibits.LetVisitorIn(services);
        string venue = SlotsThemes.All[0].Name;
        // The ranking holds only user ids, so names and avatars have to be known before the panel
        // opens.
        services.Get<PlayerInfoManager>().AddPlayersDtos(Rivals.Select(
            name => new PlayerDto
            {
                userId = name,
                username = name,
                zoneAlias = GameZone.Carambole,
                avatar = HouseAvatar.Create(name).AvatarDto,
            }));
        // This has to come before Find, whose result is taken to be not null.
        TellTournament(services, venue, status, age);
        TournamentPanelView.Open(services.Get<IPanelLoader>(), venue, services.Get<SlotsTournaments>().Find(venue)!);
    }

    /// <summary>
    /// The age has to suit the status. With 60 seconds of waiting and 600 of play, 20 is still
    /// waiting, 300 is in the middle of the game, and 660 is the moment when it ends.
    /// </summary>
    public static void TellTournament(Injector services, string venue, string status, int age)
    {
        var now = services.Get<TimeProvider>().GetUtcNow();
        string me = services.Get<ISession>().Player!.UserId;
        // The player comes second among eight, between the first rival and the rest. Nobody is
        // ranked while the tournament waits.
        List<string> players = status == SlotsTournamentStatus.WAITING ? [] : [Rivals[0], me, .. Rivals[1..]];
        // Points fall with the place, as 12345, 6172, 4115 and so on, and the prizes are 2000,
        // 1000 and 500. Three prizes are sent even without players, and their user ids are then
        // empty.
        var tournament = new SlotsTournamentStatus
        {
            id = venue,
            createdAt = now.AddSeconds(-age),
            serverTime = now,
            venues = [venue],
            status = status,
            waitSeconds = 60,
            tournamentSeconds = 600,
            ranking =
            [
                .. players.Select((id, place) => new TournamentUserRanking { userId = id, points = 12_345 / (place + 1) }),
            ],
            userPrizes =
            [
                .. Enumerable.Range(0, 3).Select(place => new TournamentUserPrize
                {
                    userId = players.ElementAtOrDefault(place) ?? "",
                    prize = 2000 >> place,
                }),
            ],
        };
        services.Get<ServerMessages>().Receive(ExtensionRequestTypes.SUPERSLOTS_TOURNAMENT_STATUS,
            SfsObject.FromJson(services.Get<ISerializer>().Serialize(tournament)));
    }
}
