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

/// <summary>Gives each theme its scene, its prize table and its places in the gallery.</summary>
static class SlotsVenues
{
    public static void LoadLayouts(Stage stage)
    {
        foreach (var theme in SlotsThemes.All)
            stage.Scenes[SlotsVenueLayout.SceneOf(theme)] = () => SlotsVenueLayout.Build(theme);
        stage.Templates[SlotsPrizeTableView.RESOURCES_NAME] = SlotsPrizeTableLayout.Build;
    }

    public static void AddTo(Gallery gallery)
    {
        foreach (var theme in SlotsThemes.All) gallery.Add($"Slots, {theme.Name}", services => Enter(theme, services));
        gallery.Add("Slots, prizes", services => SlotsPrizeTableView.Open(services.Get<IPanelLoader>(), SlotsThemes.All[0]));
    }

    static void Enter(SlotsTheme theme, Injector services)
    {
        RoadExhibits.LetVisitorIn(services);
        Gallery.GoTo(SlotsVenueLayout.SceneOf(theme), services);
        var status = new SlotsVenueStatusResponse
        {
            Venue = theme.Name,
            Bonus = 13,
            BonusMultiplier = 2.5f,
            Jackpot = 1254300,
            LowBonus = 7,
            LowBonusPrize = 3500,
            MediumBonus = 4,
            MediumBonusPrize = 8000,
            HighBonus = 1,
            HighBonusPrize = 5000,
        };
        SlotsHomeExhibits.TellTournament(services, theme.Name, SlotsTournamentStatus.RUNNING, age: 300);
        services.Get<MyTimer>().SetTimeout(
            () => services.Get<ServerMessages>().Receive(
                ExtensionRequestTypes.SUPERSLOTS_STATUS, services.Get<ISfsSerializer>().Serialize(status)),
            500, persistent: true);
    }
}
