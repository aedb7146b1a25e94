using Zorvanta.Contract;
using Zorvanta.Contract.Slots;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Slots;

public static class SlotsVenueExhibits
{
    /// <summary>Milliseconds until a scene is complete.</summary>
    const int SceneStart = 500;

    public static void AddTo(Gallery gallery)
    {
        foreach (var theme in SlotsThemes.All) Add($"Slots, {theme.Name}", theme, SlotsScenes.VenueOf(theme.Name));
        Add("Slots, great win", SlotsThemes.All[1], SlotsScenes.VenueOf(SlotsThemes.All[1].Name), services =>
            services.Get<Stage>().Scene!.GetInTree<SlotsPrizeBannerView>().Single().ShowPrize(
                SlotsBanners.Win(120_000, 100, isJackpot: false)!, () => { }));
        Add("Slots, jackpot", SlotsThemes.All[0], SlotsScenes.VenueOf(SlotsThemes.All[0].Name), services =>
            services.Get<Stage>().Scene!.GetInTree<SlotsPrizeBannerView>().Single().ShowPrize(
                SlotsBanners.Win(1_254_300, 100, isJackpot: true)!, () => { }));
        Add("Slots, settings", Orchard.Theme, SlotsScenes.VenueOf(Orchard.Theme.Name), services =>
            services.Get<Stage>().Scene!.GetInTree<SlotsVenueView>().Single().OpenSettings());
        gallery.Add("Slots, prizes", services => SlotsPrizeTableView.Open(services.Get<IPanelLoader>(), Orchard.Theme));

        void Add(string name, SlotsTheme theme, string scene, Action<Injector>? then = null) => gallery.Add(name, services =>
        {
            RoadExhibits.LetVisitorIn(services);
            Gallery.GoTo(scene, services);
            SlotsHomeExhibits.TellTournament(services, theme.Name, SlotsTournamentStatus.RUNNING, age: 300);
            services.Get<MyTimer>().SetTimeout(() =>
            {
                TellStatus(theme, services);
                then?.Invoke(services);
            }, SceneStart, persistent: true);
        });
    }

    static void TellStatus(SlotsTheme theme, Injector services)
    {
        string now = services.Get<ISerializer>().Serialize(services.Get<TimeProvider>().GetUtcNow());
        services.Get<ServerMessages>().Receive(
            ExtensionRequestTypes.SUPERSLOTS_STATUS, services.Get<ISfsSerializer>().Serialize(new SlotsVenueStatusResponse
            {
                Venue = theme.Name,
                ServerTime = now,
                NextFreeCoins = now,
                Bonus = 13,
                BonusMultiplier = 2.5f,
                Jackpot = 1_254_300,
                LowBonus = 7,
                LowBonusPrize = 3500,
                MediumBonus = 4,
                MediumBonusPrize = 8000,
                HighBonus = 1,
                HighBonusPrize = 5000,
            }));
    }
}
