/*
 * Checks that MyAnchors measures from the window's edge, whatever the parent's position, and
 * follows a change of size.
 */
using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Game.Kernel;
using Zorvanta.Headless;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class ScreenTest
{
    [Fact]
    public void AnchoredObjectsKeepToTheirEdgeWhileTheWindowChanges()
    {
        using var host = new HeadlessStage(width: 1024, height: 768);
        var left = new DisplayObject { Components = { new MyAnchors { LeftAnchor = 30 } } };
        var right = new DisplayObject { Components = { new MyAnchors { RightAnchor = 30, AdjustPanoramic = 1 } } };
        host.Stage.Root.Add(new DisplayObject { X = 100, Children = { left, right } });
        host.Run(0.1);
        // At a width of 1024 the edges lie at -512 and 512, so a distance of 30 gives -482 and
        // 482. At 1536 the left object moves to -768 + 30 = -738, while AdjustPanoramic holds the
        // right one at 482.
        Assert.Equal((-482f, 482f), (left.StagePosition.X, right.StagePosition.X));
        host.Stage.Screen = new ScreenSize(1536, 768);
        host.Run(0.1);
        Assert.Equal((-738f, 482f), (left.StagePosition.X, right.StagePosition.X));
    }
}
