/*
 * Gives each gift one method that opens its pop-up and fills it straight away through the view
 * that the loader returns. The two kinds of bonus share ShowBonus, free spins and slots coins
 * share GiftView with different texts and destinations, and the coins for invitations appear as a
 * notification instead.
 */
using Zorvanta.Contract.Players;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

/// <summary>Opens the pop-ups that show a gift to the player.</summary>
public sealed class GiftPanels(IPanelLoader panelLoader, HomeMenu menu, ISession session, INotificationPanelLauncher notifications)
{
    public void ShowDailyCoins() => ShowBonus(DailyCoinsView.RESOURCES_NAME);

    public void ShowVipBonus() => ShowBonus(VipBonusView.RESOURCES_NAME);

    public void ShowFreeSpins() => panelLoader.Go<GiftView>(new PopUpPanelLoaderModel(GiftView.RESOURCES_NAME)).Show(
        Icons.Slots, () => Trans.Marketing.minislots_gift_title, () => Trans.Marketing.minislots_gift_text,
        () => menu.Open(HomePlace.MiniSlots));

    /// <summary>
    /// Needs a player in the session. The amount is read once, before the panel opens, whereas the
    /// texts are functions and can be evaluated again.
    /// </summary>
    public void ShowSlotsCoins()
    {
        string coins = MyUtils.NumberToPoints(session.Player!.SlotsFreeCoins);
        panelLoader.Go<GiftView>(new PopUpPanelLoaderModel(GiftView.RESOURCES_NAME)).Show(
            Icons.Coin, () => Trans.Slots.free_coins, () => Trans.Vars(Trans.Slots.FREE_COINS_HOME_PANEL, ("coins", coins)),
            () => menu.Open(HomePlace.Slots));
    }

    public void ShowFreeCoins() => panelLoader.Go(new PopUpPanelLoaderModel(FreeCoinsView.RESOURCES_NAME));

    /// <param name="coins">Those of one of the <see cref="GiftType.InvitationAwards"/>, or of both.</param>
    public void ShowInvitationCoins(int coins) => notifications.GoodNews(
        Trans.Get($"Marketing/facebook_have_won_{coins}_coins_title"),
        Trans.Get($"Marketing/facebook_have_won_{coins}_coins_message"));

    public void ShowDailyPoints(string venue) => panelLoader.Go<DailyPointsReachedView>(
        new PopUpPanelLoaderModel(DailyPointsReachedView.RESOURCES_NAME)).Show(venue);

    void ShowBonus(string panel)
    {
        var model = new PopUpPanelLoaderModel(panel);
        // The view exists only once Go has returned, so its Leave is attached to the model
        // afterwards. The panel named here has to carry a BonusView.
        model.Closed = panelLoader.Go<BonusView>(model).Leave;
    }
}
