/*
 * Connects the slot machines to the game. LoadLayouts registers the scenes and panels,
 * LoadServices shares the objects that outlive a single scene, and LoadCommands routes the
 * server's answers to them. Start fetches the same shared objects to hook them to login, logout
 * and scene changes, and adds the entries of the home menu and the gallery, so the services must
 * be loaded before it. The venues' own requests don't pass through here, but through the
 * SlotsManager that is bound for a scene.
 */
using Zorvanta.Contract.Slots;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Game.Wardrobe;
using Zorvanta.Protocol;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Slots;

/// <summary>The slot machines: the mini slots, and the venues with five reels.</summary>
public sealed class SlotsSubsystem : Subsystem
{
    const int MillisToLobby = 3000;

    public override void LoadLayouts(Stage stage)
    {
        MiniSlotsPictures.AddTo(stage.Atlases[MiniSlotsPictures.Atlas]);
        stage.Templates[MiniSlots.RESOURCES_NAME] = MiniSlotsLayout.Build;
        BonusCardExhibits.LoadLayouts(stage);
        // Each function keeps its own theme, because the loop variable is new in every round.
        // VenueOf makes the scene's name from the theme's, for instance "SlotsAbc" from "abc", and
        // fails on an empty name. Start uses the same names for the assets and the reconnection.
        foreach (var theme in SlotsThemes.All)
            stage.Scenes[SlotsScenes.VenueOf(theme.Name)] = () => SlotsVenueLayout.Build(theme);
        stage.Templates[SlotsPrizeTableView.RESOURCES_NAME] = SlotsPrizeTableLayout.Build;
        stage.Templates[SlotsVenueView.SettingsPopUp] = () => Surfaces.PopUp(SettingsView.Build());
        stage.Scenes[SlotsScenes.Home] = SlotsHomeLayout.Build;
        stage.Templates[SlotsChestsView.RESOURCES_NAME] = SlotsChestsView.Build;
        stage.Templates[TournamentPanelView.RESOURCES_NAME] = TournamentPanelLayout.Build;
    }

    public override void LoadServices(Context context)
    {
        // Shared, so that the handlers in LoadCommands and Start work on the same objects and what
        // they remember survives a change of scene.
        context.Injector.Share<MiniSlotsLogic>();
        context.Injector.Share<MiniSlotsManager>();
        context.Injector.Share<MiniSlotsViewService>();
        context.Injector.Share<SlotsTournaments>();
        context.Injector.Share<SlotsHabits>();
    }

    public override void LoadCommands(Context context)
    {
        context.Messages.Bind(QUERY_MINISLOTS_USER_SHARE_STATUS,
            (MiniSlotsManager mini, MiniSlotsUserAndSharedStatus answer) => mini.AddUserAndSharedStatus(answer));
        context.Messages.Bind(BET_ON_MINISLOTS_RESPONSE,
            (MiniSlotsManager mini, MiniSpinResult answer) => mini.AddSpinResult(answer));
        // An error goes to the same method as the answer, with null in place of a result, so
        // whoever waits for the spin hears of the refusal too. The two bonus requests below work
        // alike.
        context.Messages.Bind(BET_ON_MINISLOTS_ERROR, (MiniSlotsManager mini, SfsObject _) => mini.AddSpinResult(null));
        context.Messages.Bind(EXCHANGE_MINISLOTS_BONUS_RESPONSE,
            (MiniSlotsManager mini, MiniBonusResult answer) => mini.AddBonusResult(answer));
        context.Messages.Bind(EXCHANGE_MINISLOTS_BONUS_ERROR, (MiniSlotsManager mini, SfsObject _) => mini.AddBonusResult(null));
        // This answer arrives as a raw SfsObject and is turned into its type here, by way of JSON,
        // unlike the typed answers above.
        context.Messages.Bind(EXCHANGE_MINISLOTS_RED_BONUS_RESPONSE, (MiniSlotsManager mini, SfsObject answer) =>
            mini.AddRedBonusResult(context.Injector.Get<ISerializer>().Deserialize<MiniRedBonusResult>(answer.ToJson())));
        context.Messages.Bind(
            EXCHANGE_MINISLOTS_RED_BONUS_ERROR, (MiniSlotsManager mini, SfsObject _) => mini.AddRedBonusResult(null));
        // Both codes deliver raw objects to the same method, so Take has to cope with a status as
        // well as with a finished tournament.
        foreach (string code in (string[])[SUPERSLOTS_TOURNAMENT_STATUS, SUPERSLOTS_TOURNAMENT_FINISHED])
            context.Messages.Bind(code, (SlotsTournaments tournaments, SfsObject answer) => tournaments.Take(answer));
    }

    public override void Start(Injector services)
    {
        // The shared objects live on after a logout, so what they remember about the player is
        // cleared here, before another one logs in. Add any new state that belongs to a player to
        // this list.
        services.Get<ISession>().Ended.Add(() =>
        {
            services.Get<SlotsHabits>().KnowsOfFreeCoins = false;
            services.Get<SlotsTournaments>().Forget();
            services.Get<MiniSlotsLogic>().Forget();
        });
        services.Get<ISceneController>().Left.Add(services.Get<MiniSlotsLogic>().EndVisit);
        // Wait until the lobby has loaded, because it keeps all processors busy.
        services.Get<ISession>().LoggedIn.Add(() => services.Get<MyTimer>().SetTimeout(
            () =>
            {
                // The menu is asked only after the delay. Without a mini slots entry the pictures
                // are skipped, but the status is still requested.
                if (services.Get<HomeMenu>().Has(HomePlace.MiniSlots)) MiniSlotsPictures.Prepare(services.Get<Stage>());
                // The lobby shows the number of free spins.
                services.Get<ISmartfoxServerMediator>().RequestMiniSlotUserAndSharedStatus();
            },
            MillisToLobby, persistent: true));
        var assets = services.Get<AssetsLoaderResolver>();
        // The lobby needs its own atlas and those of all themes, whereas a venue needs just the
        // atlas of its theme.
        assets.AddHandle(SlotsScenes.Home, [SlotsPictures.Atlas, .. SlotsThemes.All.Select(theme => theme.Atlas)]);
        foreach (var theme in SlotsThemes.All) assets.AddHandle(SlotsScenes.VenueOf(theme.Name), theme.Atlas);
        services.Get<AvatarEditor>().ScenesToReturnTo.Add(SlotsScenes.Home);
        // The avatar editor gets only the lobby as a scene to return to, but the reconnection gets
        // the venues as well.
        services.Get<Reconnection>().ScenesToReturnTo.UnionWith(
            [SlotsScenes.Home, .. SlotsThemes.All.Select(theme => SlotsScenes.VenueOf(theme.Name))]);
        // The hall is prepared before the change of scene begins.
        services.Get<HomeMenu>().Add(HomePlace.Slots, () =>
        {
            SlotsHall.Prepare(services.Get<Stage>());
            services.Get<ISceneController>().Go(SlotsScenes.Home);
        });
        services.Get<HomeMenu>().Add(HomePlace.MiniSlots, services.Get<MiniSlotsViewService>().OpenMiniSlots);
        var gallery = services.Get<Gallery>();
        BonusCardExhibits.AddTo(gallery);
        MiniSlotsExhibits.AddTo(gallery);
        SlotsVenueExhibits.AddTo(gallery);
        SlotsHomeExhibits.AddTo(gallery);
    }
}
