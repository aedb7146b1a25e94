using Zorvanta.Engine.Input;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Tests.Net;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class StartTest
{
    [Fact]
    public void TheProgramBeginsAtTheTableAndLeadsHomeFromThere()
    {
        using var game = new OnlineGame(isWhole: true);
        var stage = game.Host.Stage;
        var curtain = stage.Kept.GetInTree<SceneTransitionView>().Single().Object;
        Arrive("Match");
        Assert.InRange(stage.Time, 0, 1.5);

        game.Host.Run(1);
        game.Host.Press(Key.Escape);
        game.Host.Run(1);
        game.Host.Press(Key.Enter);
        Arrive("Home");
        game.Host.Run(1);
        game.Host.Click(stage.Scene!.GetInTree<Button>().Single().Object);
        Arrive("Match");

        void Arrive(string scene) => game.Host.RunUntil(() => game.Scene == scene && curtain.Alpha == 0, scene);
    }
}
