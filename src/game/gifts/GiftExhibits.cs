using Zorvanta.Contract.Account;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Gifts;

static class GiftExhibits
{
    public static void AddTo(Gallery gallery)
    {
        Add("Daily bonus, day 3", DailyCoinsView.RESOURCES_NAME, new(), new() { LoginBonus = 3, HasLoginBonus = true });
        Add("Daily bonus, taken", DailyCoinsView.RESOURCES_NAME, new() { vipEnable = true }, new() { LoginBonus = 6 });
        Add("VIP bonus", VipBonusView.RESOURCES_NAME, new() { vipEnable = true, premiumEnable = true },
            new() { VipBonus = 1, HasVipBonus = true });

        void Add(string name, string panel, VipStatusDto status, LoginResult login) => gallery.Add(name, services =>
        {
            login.SessionToken = "token";
            services.Get<ISession>().SavePlayer(new SessionPlayer(
                new() { username = "Anna", vipStatus = status, coin = new() { amount = 52_300 } },
                services.Get<ApplicationConfiguration>().AppZone, login));
            GiftsSubsystem.Open(services, panel);
        });
    }
}
