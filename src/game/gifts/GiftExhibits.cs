using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Players;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

static class GiftExhibits
{
    public static void AddTo(Gallery gallery)
    {
        Add("Bonus, day 3", panels => panels.ShowDailyCoins(), new(), new() { LoginBonus = 3, HasLoginBonus = true });
        Add("Bonus, taken", panels => panels.ShowDailyCoins(), new() { vipEnable = true }, new() { LoginBonus = 6 });
        Add("Bonus for VIPs", panels => panels.ShowVipBonus(), new() { vipEnable = true, premiumEnable = true },
            new() { VipBonus = 1, HasVipBonus = true });
        Add("Gift, coins for the slots", panels => panels.ShowSlotsCoins(), new(),
            new() { CanGetSlotsFreeCoins = true, NextSlotsFreeCoins = 3000 });
        Add("Gift, free spins", panels => panels.ShowFreeSpins(), new(), new());

        gallery.Add("Points of the day", services => services.Get<GiftPanels>().ShowDailyPoints(
            services.Get<ApplicationConfiguration>().VenueConfiguration.Get(0)!.Name));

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
