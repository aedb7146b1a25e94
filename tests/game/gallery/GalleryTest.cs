/*
 * Brings up the game's notifications and loading screens one after another and saves a picture of
 * each under /tmp/g. No picture is compared with another. Each Run gives the animations time to
 * settle before the picture is taken.
 */
using Zorvanta.Game.Tests.Ui;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Gallery;

public class GalleryTest
{
    [Fact]
    public void Look()
    {
        using var game = new UiGame();
        void Save(string n) => game.Host.SavePng($"/tmp/g/{n}.png");
        game.Host.Run(0.3);
        game.Base.Add(Buttons.Primary(() => "Below", () => Assert.Fail("clicked through")));
        game.Notifications.Confirm("Do you want to leave this match? Your opponent wins it.", () => { });
        game.Host.Run(1);
        Save("confirm");
        // Takes the dialog away, so that the next picture doesn't show it too.
        game.Notifications.ForceCancelConfirm();
        game.Notifications.GoodNews("Level 12!", "You have reached a new level and earned 2.000 coins. Come back tomorrow for more.");
        game.Host.Run(0.7);
        Save("good");
        game.Notifications.ForceCancelConfirm();
        game.Notifications.Message("Why do you report this player?", _ => { });
        game.Host.Run(1);
        Save("message");
        // The message above hasn't been cancelled yet, so the toast comes while it is still open.
        game.Notifications.Toast("Ana wants to be your friend");
        game.Host.Run(1);
        Save("toast");
        game.Notifications.ForceCancelConfirm();
        game.Dispatch("SHOW_LOADER");
        game.Host.Run(1.2);
        Save("loader");
        game.Dispatch("HIDE_LOADER");
        game.Dispatch("SHOW_LOADING");
        game.Host.Run(1.2);
        // The progress can only be seen while the loading screen is shown, so this follows
        // SHOW_LOADING.
        game.Dispatch("UPDATE_LOADING_PROGRESS", 0.6f);
        game.Host.Run(1.2);
        Save("loading");
    }
}
