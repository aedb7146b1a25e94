/*
 * Fills the gallery with the gift pop-ups in their various states. An entry is only a name and an
 * action, so nothing opens until the gallery runs it. Most entries go through the local Add, which
 * saves a made-up player in the session and then opens the panel, because the panels take their
 * state from there. The friends and the daily points need other data and are added to the gallery
 * directly.
 */
using Zorvanta.Contract.Account;
using Zorvanta.Contract.Economy;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Contexts;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Gifts;

static class GiftExhibits
{
    static readonly string[] Friends =
        ["Lucia Fernández", "Benno Okafor", "Ida Lindqvist", "Rafael Monteiro da Silva", "Solveig Aas", "Paco Ruiz", "Mei Tanaka"];

    public static void AddTo(Gallery gallery)
    {
        Add("Bonus, day 3", panels => panels.ShowDailyCoins(), new(), new() { LoginBonus = 3, HasLoginBonus = true });
        Add("Bonus, taken", panels => panels.ShowDailyCoins(), new() { vipEnable = true }, new() { LoginBonus = 6 });
        Add("Bonus for VIPs", panels => panels.ShowVipBonus(), new() { vipEnable = true, premiumEnable = true },
            new() { VipBonus = 1, HasVipBonus = true });
        Add("Gift, coins for the slots", panels => panels.ShowSlotsCoins(), new(),
            new() { CanGetSlotsFreeCoins = true, NextSlotsFreeCoins = 3000 });
        Add("Gift, free spins", panels => panels.ShowFreeSpins(), new(), new());

        // Takes the name of the first configured venue, so at least one has to exist.
        gallery.Add("Points of the day", services => services.Get<GiftPanels>().ShowDailyPoints(
            services.Get<ApplicationConfiguration>().VenueConfiguration.Get(0)!.Name));

        // The token decides which content the panel shows: with it the ways to coins, without it,
        // in the next entry, the button to link Facebook.
        Add("Free coins", panels => panels.ShowFreeCoins(), new(), new() { FacebookBusinessToken = "anna" });
        Add("Free coins, Facebook not linked", panels => panels.ShowFreeCoins(), new(), new());
        gallery.Add("Invite friends", services => ShowFriends(services, 40, 7));
        gallery.Add("Invite friends, chosen on Facebook", services => ShowFriends(services, 0, 0));
        gallery.Add("Invite friends, award", services =>
        {
            // The gift and the player saved below share the user id "0". The panel with its 12
            // invited friends is opened before the gift, so that the award appears over it.
            UserGift gift = new() { id = "1", userId = "0", name = GiftType.FACEBOOK_INVITE_APP_10_FRIENDS, status = UserGift.OPEN };
            services.Get<ISession>().SavePlayer(new(new() { userId = "0" }, "", new()));
            ShowFriends(services, 0, 12);
            services.Get<UserGiftRequestManager>().Open(new UserGiftsResponse
            {
                GiftId = gift.id,
                GiftName = gift.name,
                UserGifts = services.Get<ISerializer>().Serialize(new[] { gift }),
            });
        });

        // Makes up as many friends as asked for. Names repeat after the seventh, and every fifth
        // friend from index 3 on is not selected, so 32 of 40 are. The ids of those already
        // invited are simply "0", "1" and so on; a count of 0 gives an empty list.
        static void ShowFriends(Injector services, int count, int invited) => services.Get<IPanelLoader>()
            .Go<FacebookInviteFriendsView>(new DefaultPanelLoaderModel(FacebookInviteFriendsView.RESOURCES_NAME)).BindFriends(
                [.. Enumerable.Range(0, count).Select(index => new FacebookInvitableFriend
                {
                    name = Friends[index % Friends.Length],
                    isSelected = index % 5 != 3,
                })],
                new() { Ids = [.. Enumerable.Range(0, invited).Select(id => $"{id}")] });

        // The status and the login are created once, when the entry is added, and reused each time
        // it is shown. The player has to be saved before the panel opens, since the panels read
        // the session while they open.
        void Add(string name, Action<GiftPanels> show, VipStatusDto status, LoginResult login) => gallery.Add(name, services =>
        {
            login.SessionToken = "token";
            services.Get<ISession>().SavePlayer(new SessionPlayer(
                new() { username = "Anna", vipStatus = status, coin = new() { amount = 52_300 } },
                services.Get<IZoneConfiguration>().AppZone, login));
            show(services.Get<GiftPanels>());
        });
    }
}
