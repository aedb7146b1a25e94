/*
 * Opens the gallery's page for a new level and checks that a click, or the Escape key in the other
 * case, leads on to the match summary.
 */
using Zorvanta.Engine.Input;
using Zorvanta.Engine.Resources;
using Zorvanta.Game.Match;
using Zorvanta.Game.Tests.Kernel;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Tests.Match;

public sealed class LevelUpTest
{
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AClickOrAKeyLeadsOnFromTheNewLevel(bool byClick)
    {
        using var game = new TestGame(new() { FirstScene = "Gallery" }, FolderAssets.BesideProgram);
        game.WaitFor("Gallery");
        game.Get<Gallery>().Show("Match online, new level", game.Root.Injector);
        game.RunUntil(() => game.Reads(Trans.Winner.LEVEL_UP), "new level");
        game.Run(1);
        if (byClick)
        {
            game.MoveTo(300, -100);
            game.Press();
            game.Release();
        }
        else
        {
            game.Press(Key.Escape);
        }
        game.Run(1);
        // Single also fails if the summary was opened twice, not only if it is missing.
        Assert.Single(game.Scene.GetInTree<MatchSummaryResultView>());
    }
}
