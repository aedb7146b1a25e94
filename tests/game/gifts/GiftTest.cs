using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Gifts;

public sealed class GiftTest
{
    [Fact]
    public void FreeSpinsWaitAtHomeAndLeadToTheMachine()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        var (menu, session) = (anna.Get<HomeMenu>(), anna.Get<ISession>());
        bool isAtMachine = false;
        menu.Add(HomePlace.MiniSlots, () => isAtMachine = true);
        anna.Server!.Scores.Add(long.Parse(session.Player!.UserId), GameZone.Carambole,
            LevelCalculator.CalculateMinimumScoreToReachLevel(GiftType.MINISLOTS_FREE_SPIN_LEVEL));
        anna.Get<Login>().Renew();
        anna.RunUntil(() => session.Player.Gifts.Count > 0, "gift");

        anna.Get<ISceneController>().GoToHome();
        anna.WaitToRead(Trans.Marketing.minislots_gift_title);
        anna.Run(1);
        anna.Click(Trans.Slots.FREE_COINS_HOME_PANEL_BUTTON);
        Assert.True(isAtMachine);
        anna.Get<ISceneController>().GoToHome();
        anna.Run(4);
        Assert.False(anna.Reads(Trans.Marketing.minislots_gift_title));
    }
}
