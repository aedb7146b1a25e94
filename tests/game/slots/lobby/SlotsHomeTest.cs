/*
 * Drives the slots lobby through clicks, keys and the texts on screen. Two tests use a game with a
 * server behind it, for the tour of the venues and for the free coins. The third starts from the
 * gallery, where requests get no answer, and follows how the lobby and a venue each give up.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Slots;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Slots;

/// <summary>The lobby of the slot venues: there and back, and the free coins.</summary>
public sealed class SlotsHomeTest
{
    [Fact]
    public void EveryVenueIsEnteredFromTheLobbyAndLeftAgain()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Click(Trans.HomeButtons.SLOTS);
        anna.WaitToRead(Trans.Slots.OPEN_CHEST);
        // The chest panel has opened by itself, and must be closed before the venues can be
        // clicked.
        anna.Press(Key.Escape);
        anna.Run(0.5);
        foreach (var theme in SlotsThemes.All)
        {
            anna.Click(theme.Title);
            // Scene names are built from theme names with a capital first letter: "mine" gives
            // "SlotsMine".
            anna.WaitFor("Slots" + theme.Name[..1].ToUpperInvariant() + theme.Name[1..]);
            anna.WaitToRead(Trans.Slots.jackpot);
            anna.Press(Key.Escape);
            anna.Run(0.5);
            // Escape in a venue only asks whether to leave, so the question has to be answered as
            // well.
            anna.Click(Trans.Buttons.YES);
            anna.WaitFor("SlotsHome");
        }
        anna.Press(Key.Escape);
        anna.WaitFor("Home");
    }

    [Fact]
    public void AChestGivesTheFreeCoinsOnceADay()
    {
        using var anna = new OnlineGame().EnterAs("Anna");
        anna.Click(Trans.HomeButtons.SLOTS);
        // The chests appear by themselves. A player who closes them can open them again later.
        anna.WaitToRead(Trans.Slots.OPEN_CHEST);
        anna.Press(Key.Escape);
        anna.Run(0.5);
        anna.Click(Trans.Slots.GET_FREE_COINS);
        anna.Run(1);
        anna.Click(anna.Stage.Scene!.GetInTree<SlotsChestsView>().Single().Object.Find("Window/Chests")!.Children[1]);
        anna.WaitToRead("3,000");
        // The amount is also shown in the panel. Only after the panel has gone does reading
        // "3,000" prove that the lobby shows it.
        anna.RunUntil(() => !anna.Reads(Trans.Slots.OPEN_CHEST), "end of the panel");
        Assert.True(anna.Reads("3,000"));
        Assert.False(anna.Reads(Trans.Slots.GET_FREE_COINS));
    }

    [Fact]
    public void ARequestWithoutAnAnswerEndsWithAMessage()
    {
        using var game = new TestGame(new GameSettings { FirstScene = "Gallery" }, FolderAssets.BesideProgram);
        game.WaitFor("Gallery");
        game.Get<Gallery>().Show("Slots, chests", game.Root.Injector);
        game.WaitToRead(Trans.Slots.OPEN_CHEST);
        game.Run(1);
        game.Click(game.Scene.GetInTree<SlotsChestsView>().Single().Object.Find("Window/Chests")!.Children[0]);
        game.WaitToRead(Trans.Slots.no_answer);
        game.RunUntil(() => !game.Reads(Trans.Slots.OPEN_CHEST), "end of the panel");

        game.Click(SlotsThemes.All[0].Title);
        game.WaitFor(SlotsScenes.VenueOf(SlotsThemes.All[0].Name));
        // The venue opens first and then returns to the lobby by itself, where the message must
        // still be readable.
        game.WaitFor("SlotsHome");
        Assert.True(game.Reads(Trans.Slots.no_answer));
    }
}
