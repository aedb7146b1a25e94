using Zorvanta.Engine;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Headless;
using Zorvanta.Game.Kernel;

namespace Zorvanta.Game.Tests.Kernel;

public sealed class ScreenTest
{
    [Theory]
    [InlineData(1024, 768, "4:3")]
    [InlineData(1280, 800, "16:10")]
    [InlineData(1690, 1000, "16:10 16:9")]
    [InlineData(1920, 1080, "16:9")]
    [InlineData(2000, 1000, "18:9 ultra")]
    [InlineData(2340, 1080, "ultra")]
    public void NamesTheShapeOfTheScreen(int width, int height, string shapes)
    {
        using var host = new HeadlessStage(width: width, height: height);
        var screen = new ScreenInfo(host.Stage);
        (bool Is, string Name)[] all =
            [(screen.Is4_3(), "4:3"), (screen.Is16_10(), "16:10"), (screen.Is16_9(), "16:9"), (screen.Is18_9(), "18:9"),
                (screen.IsUltraPanoramic(), "ultra")];
        Assert.Equal(shapes, string.Join(' ', all.Where(shape => shape.Is).Select(shape => shape.Name)));
    }

    [Fact]
    public void AnchoredObjectsKeepToTheirEdgeWhileTheWindowChanges()
    {
        using var host = new HeadlessStage(width: 1024, height: 768);
        var left = new DisplayObject { Components = { new MyAnchors { LeftAnchor = 30 } } };
        var right = new DisplayObject { Components = { new MyAnchors { RightAnchor = 30, AdjustPanoramic = 1 } } };
        host.Stage.Root.Add(new DisplayObject { X = 100, Children = { left, right } });
        host.Run(0.1);
        Assert.Equal((-482f, 482f), (left.StagePosition.X, right.StagePosition.X));
        host.Stage.Screen = new ScreenSize(1536, 768);
        host.Run(0.1);
        Assert.Equal((-738f, 482f), (left.StagePosition.X, right.StagePosition.X));
    }
}
