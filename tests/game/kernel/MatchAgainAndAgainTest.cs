/*
 * Plays 23 matches in one running game and checks that nothing piles up. After a match has
 * settled, PlayOne counts display objects, timers and tweens, leaves for the debug scene and
 * returns the counts. The last match has to show the same numbers as the second, and the contexts
 * of finished matches have to be collectable.
 */
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Game.Startup;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class MatchAgainAndAgainTest
{
    [Fact]
    public void AMatchLeavesNothingBehindWhenTheNextOneBegins()
    {
        string folder = Directory.CreateTempSubdirectory("game").FullName;
        using (var host = new HeadlessStage())
        {
            var stage = host.Stage;
            ZorvantaGame.Start(
                stage, new GameSettings { DataFolder = folder, FirstScene = MatchScenes.DebugMatch });
            var services = stage.RootContext!.Injector;
            var curtain = stage.Kept.GetInTree<SceneTransitionView>().Single().Object;
            var matches = new List<WeakReference>();
            (int, int, int) PlayOne()
            {
                // Waits until the curtain has faded out, so that the change of scene does not
                // disturb the counts.
                host.RunUntil(() => stage.SceneName == MatchScenes.Match && curtain.Alpha == 0, "match");
                host.Run(3);
                // A weak reference does not keep the match alive, so it shows whether something
                // else does.
                matches.Add(new WeakReference(stage.Scene!.GetInTree<ContextView>().First().Context));
                var counts = (stage.Root.Descend().Count(), services.Get<MyTimer>().Count, stage.Tweens.Count);
                services.Get<ISceneController>().Go(MatchScenes.DebugMatch);
                host.RunUntil(() => stage.SceneName != MatchScenes.Match, "end of the match");
                return counts;
            }

            // The first match may create things that stay for good, so the second one sets the
            // standard.
            PlayOne();
            var before = PlayOne();
            for (int i = 0; i < 20; i++) PlayOne();
            Assert.Equal(before, PlayOne());
            GC.Collect();
            // Two contexts may still be in use; more would mean that old matches are being held.
            Assert.InRange(matches.Count(match => match.IsAlive), 0, 2);
        }
        Directory.Delete(folder, recursive: true);
    }
}
