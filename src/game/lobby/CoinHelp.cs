using Zorvanta.Contract;
using Zorvanta.Contract.Match;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Match;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Lobby;

/// <summary>Tells players how many coins they lack, and offers the quickest way to get some.</summary>
public sealed class CoinHelp(
    ISession session, HomeMenu menu, OfflineMatchStarter offlineMatches, INotificationPanelLauncher notifications,
    IZoneConfiguration zone)
{
    public string DescribeLack(int price) => Trans.Coins.missing(price - session.Player!.Coins);

    /// <param name="price">More than the player has.</param>
    public void Offer(int price)
    {
        var player = session.Player!;
        var (source, button, open) =
            player.SlotsFreeCoins > 0 && menu.Has(HomePlace.Slots)
                ? (Trans.Vars(Trans.Coins.from_free_coins, ("coins", MyUtils.NumberToPoints(player.SlotsFreeCoins))),
                    Trans.Slots.free_coins, () => menu.Open(HomePlace.Slots))
            : menu.NewsAt(HomePlace.MiniSlots) > 0 && menu.Has(HomePlace.MiniSlots)
                ? (Trans.Coins.from_free_spins, Trans.Buttons.PLAY, () => menu.Open(HomePlace.MiniSlots))
            : player.Coins >= VenueConfiguration.Standard[0].Bet
                ? (Trans.Coins.from_matches, Trans.Buttons.PLAY, () => menu.Open(HomePlace.Play))
            // Offline carambole has no computer opponent, so another game is the better offer.
            : zone.AppZone == GameZone.Carambole
                ? (Trans.Coins.tomorrow_other_games, Trans.HomeButtons.MORE_GAMES, () => menu.Open(HomePlace.MoreGames))
            : (Trans.Coins.tomorrow, Trans.HomeButtons.PLAY_OFFLINE, (Action)offlineMatches.Choose);
        notifications.Confirm($"{DescribeLack(price)} {source}", button, Trans.Buttons.CANCEL, open);
    }
}
