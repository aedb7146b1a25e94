/*
 * Tests the pop-ups that offer free spins and coins for the slots, and their place behind the
 * daily bonus. The tests put an action of their own in the home menu, which only notes that the
 * player was led there, so no machine has to open. A gift is earned by adding points at the server
 * and renewing the login, which brings it to the client. It is then offered on a return home.
 */
using Zorvanta.Contract;
using Zorvanta.Contract.Players;
using Zorvanta.Engine.Input;
using Zorvanta.Game.Account;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Lobby;
using Zorvanta.Game.Players;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Gifts;

public sealed class GiftTest
{
    [Fact]
    public void FreeSpinsAreOfferedAtHomeAndLeadToTheMiniSlots()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        var (menu, session) = (anna.Get<HomeMenu>(), anna.Get<ISession>());
        bool isAtMachine = false;
        menu.Add(HomePlace.MiniSlots, () => isAtMachine = true);
        // Adds just the points needed for the level that brings the free spins.
        anna.Server!.Scores.Add(long.Parse(session.Player!.UserId), GameZone.Carambole,
            LevelCalculator.CalculateMinimumScoreToReachLevel(GiftType.MINISLOTS_FREE_SPIN_LEVEL));
        // The client learns of the gift only when it logs in again.
        anna.Get<Login>().Renew();
        anna.RunUntil(() => session.Player.Gifts.Count > 0, "gift");

        anna.Get<ISceneController>().Go(LobbyScenes.Home);
        anna.WaitToRead(Trans.Marketing.minislots_gift_title);
        anna.Run(1);
        // The ten free spins are shown as news at the mini slots.
        Assert.Equal(10, menu.NewsAt(HomePlace.MiniSlots));
        anna.Click(Trans.Slots.FREE_COINS_HOME_PANEL_BUTTON);
        Assert.True(isAtMachine);
        anna.Get<ISceneController>().Go(LobbyScenes.Home);
        anna.Run(4);
        // Once followed, the offer doesn't come back on the next return home.
        Assert.False(anna.Reads(Trans.Marketing.minislots_gift_title));
    }

    [Fact]
    public void AGiftThatArrivesDuringTheBonusWaitsForTheNextReturnHome()
    {
        using var anna = new OnlineGame { LeavesBonus = true }.EnterAs("Anna");
        anna.Get<HomeMenu>().Add(HomePlace.MiniSlots, () => { });
        anna.WaitToRead(Trans.DailyCoins.DAY1);
        var session = anna.Get<ISession>();
        anna.Server!.Scores.Add(long.Parse(session.Player!.UserId), GameZone.Carambole,
            LevelCalculator.CalculateMinimumScoreToReachLevel(GiftType.MINISLOTS_FREE_SPIN_LEVEL));
        // The gift arrives while the daily bonus is still on the screen.
        anna.Get<Login>().Renew();
        anna.RunUntil(() => session.Player.Gifts.Count > 0, "gift");
        anna.Press(Key.Escape);
        // The coins for the slots belong to the bonus and follow it at once, ahead of the gift.
        anna.WaitToRead(Trans.Slots.free_coins);
        anna.Run(1);
        anna.Press(Key.Escape);
        anna.Run(5);
        Assert.True(anna.Get<IPanelLoader>().IsBufferEmpty());

        anna.Get<ISceneController>().Go(LobbyScenes.Home);
        anna.WaitToRead(Trans.Marketing.minislots_gift_title);
    }

    [Fact]
    public void CoinsForTheSlotsFollowTheDailyBonusOnce()
    {
        using var anna = new OnlineGame { LeavesBonus = true };
        bool isAtSlots = false;
        // Added before the player enters, so it is in place when the first pop-ups come.
        anna.Get<HomeMenu>().Add(HomePlace.Slots, () => isAtSlots = true);
        anna.EnterAs("Anna");
        anna.WaitToRead(Trans.DailyCoins.DAY1);
        anna.Click(Trans.Slots.GET_FREE_COINS);
        anna.WaitToRead(Trans.Slots.free_coins, atMost: 2);
        anna.Run(1);
        // Closing the pop-up leaves the player at home.
        anna.Press(Key.Escape);
        anna.Run(2);
        Assert.False(isAtSlots || anna.Reads(Trans.Slots.free_coins));
        anna.Get<ISceneController>().Go(LobbyScenes.Home);
        // A second return home must not offer the same coins again.
        anna.Run(3);
        Assert.True(anna.Get<IPanelLoader>().IsBufferEmpty());
    }
}
