using Zorvanta.Contract.Economy;
using Zorvanta.Engine;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Match;
using Zorvanta.Game.Net;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using static Zorvanta.Contract.ExtensionRequestTypes;

namespace Zorvanta.Game.Gifts;

/// <summary>The bonuses for players who come back, and other gifts.</summary>
public sealed class GiftsSubsystem : Subsystem
{
    /// <summary>Milliseconds in which the player can look at the result of a match before a pop-up covers it.</summary>
    const int ResultTime = 1200;

    public override void LoadLayouts(Stage stage)
    {
        stage.Templates[DailyCoinsView.RESOURCES_NAME] = () => BonusLayout.Build(new DailyCoinsView());
        stage.Templates[VipBonusView.RESOURCES_NAME] = () => BonusLayout.Build(new VipBonusView());
        stage.Templates[GiftView.RESOURCES_NAME] = GiftView.Build;
        stage.Templates[FreeCoinsView.RESOURCES_NAME] = FreeCoinsView.Build;
        stage.Templates[FacebookInviteFriendsView.RESOURCES_NAME] = FacebookInviteFriendsView.Build;
        stage.Templates[DailyPointsReachedView.RESOURCES_NAME] = DailyPointsReachedView.Build;
    }

    public override void LoadServices(Context context)
    {
        context.Injector.Share<GiftPanels>();
        context.Injector.Share<UserGiftRequestManager>();
    }

    public override void LoadCommands(Context context)
    {
        context.Messages.Bind<OnVipBonusDueSubsriptionUpdateCommand>(VIP_BONUS_DUE_SUBSCRIPTION_UPDATE);
        context.Messages.Bind<OnDayBeginsCommand>(DAY_BEGINS);
        context.Messages.Bind(REQUEST_USER_GIFT, (UserGiftRequestManager gifts, UserGiftsResponse answer) => gifts.Keep(answer));
        context.Messages.Bind(OPEN_USER_GIFT, (UserGiftRequestManager gifts, UserGiftsResponse answer) => gifts.Open(answer));
    }

    public override void Start(Injector services)
    {
        var (session, menu, panels) = (services.Get<ISession>(), services.Get<HomeMenu>(), services.Get<GiftPanels>());
        var greetings = services.Get<HomeGreetings>();
        // The free coins of the slot machines are announced after the daily bonus, but not if there was a VIP bonus as well.
        bool isSlotsTurn = false;
        greetings.Add(Greeting.DailyBonus, () =>
        {
            isSlotsTurn = false;
            if (session.Player?.HasLoginBonus != true) return false;
            isSlotsTurn = true;
            panels.ShowDailyCoins();
            return true;
        });
        greetings.Add(Greeting.VipBonus, () =>
        {
            if (session.Player?.HasVipBonus != true) return false;
            isSlotsTurn = false;
            panels.ShowVipBonus();
            return true;
        });
        greetings.Add(Greeting.SlotsCoins, () =>
        {
            bool isDue = isSlotsTurn && session.Player?.SlotsFreeCoins > 0 && menu.Has(HomePlace.Slots);
            isSlotsTurn = false;
            if (isDue) panels.ShowSlotsCoins();
            return isDue;
        });
        greetings.Add(Greeting.DailyPoints, TellDailyPoints);
        // Explains right after the match why the player has won no points, and not only when they are back in the lobby.
        services.Get<MatchManager>().ResultShown.Add(
            () => services.Get<MyTimer>().SetTimeout(() => TellDailyPoints(), ResultTime));
        var gifts = services.Get<UserGiftRequestManager>();
        session.LoggedIn.Add(gifts.RequestPendingGifts);
        greetings.Add(Greeting.Gift, gifts.Greet);
        menu.Add(HomePlace.Bonus, panels.ShowDailyCoins);
        // Without Facebook, the panel would offer nothing that works.
        var facebook = services.Get<IFacebookGateaway>();
        menu.Add(HomePlace.FreeCoins, panels.ShowFreeCoins, () => facebook.IsAvailable);
        GiftExhibits.AddTo(services.Get<Gallery>());

        bool TellDailyPoints()
        {
            if (services.Get<DailyPointsFlag>().PullMaxPointsReached(session.Player?.Username) is not { } venue) return false;
            panels.ShowDailyPoints(venue);
            return true;
        }
    }
}
