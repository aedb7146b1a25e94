/*
 * Plays the real start to finish on an OnlineGame: Home opens, one press leads to a match, and
 * Escape with a confirmation leads back.
 */
using Zorvanta.Engine.Input;
using Zorvanta.Game.Startup;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class StartTest
{
    [Fact]
    public void TheProgramBeginsAtHomeAndOnePressLeadsToATable()
    {
        using var game = new OnlineGame();
        var stage = game.Stage;
        // The curtain belongs to the objects the stage keeps across scene changes, so this one
        // reference serves for every Arrive.
        var curtain = stage.Kept.GetInTree<SceneTransitionView>().Single().Object;
        Arrive("Home");
        Assert.InRange(stage.Time, 0, 1.5);
        Assert.True(game.Reads(Trans.HomeButtons.GUEST));
        // Takes the first daily bonus.
        game.WaitFor("Home");
        game.Click(Trans.HomeButtons.PLAY);
        Arrive("Match");
        game.Run(1);
        game.Press(Key.Escape);
        game.Run(1);
        game.Click(Trans.Buttons.YES);
        Arrive("Home");

        void Arrive(string scene) => game.RunUntil(() => game.Scene == scene && curtain.Alpha == 0, scene);
    }
}
