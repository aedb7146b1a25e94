using Zorvanta.Engine.Display;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Headless;

namespace Zorvanta.Engine.Tests;

public sealed class LifeCycleTest : IDisposable
{
    readonly HeadlessStage host = new();

    public void Dispose() => host.Dispose();

    [Fact]
    public void ComponentsAddedInACallbackStartOnceBeforeTheirFirstFrame()
    {
        var (early, late) = (new Diary(), new Diary());
        host.Stage.Root.Add(new DisplayObject { Components = { new Script { Created = self => self.Object.Add(early) } } });
        host.Run(Stage.FixedStep);
        host.Stage.Root.Add(new DisplayObject
        {
            Components = { new Script { Started = self => self.Object.Add(new DisplayObject()).Add(late) } },
        });
        host.Run(2 * Stage.FixedStep);
        Assert.Equal(["created", "started", "frame", "frame", "frame"], early.Lines);
        Assert.Equal(["created", "started", "frame", "frame"], late.Lines);
    }

    [Fact]
    public void ObjectsCanDestroyTheirSiblingsInAnyCallback()
    {
        var parent = host.Stage.Root.Add(new DisplayObject("Parent"));
        Script Killer() => new() { Ended = self => { foreach (var other in parent.Children.ToArray()) other.Destroy(); } };
        for (int i = 0; i < 5; i++) parent.Add(new DisplayObject()).Add(Killer());
        var diaries = parent.Children.Select(child => child.Add(new Diary())).ToArray();
        host.Run(0.1);
        parent.Destroy();
        Assert.All(diaries, diary => Assert.Equal("destroyed", diary.Lines[^1]));

        // An object that destroys itself while its scene is being built.
        var quitter = new DisplayObject { Components = { new Script { Created = self => self.Object.Destroy() }, new Diary() } };
        host.Stage.Root.Add(new DisplayObject { Children = { quitter, new("Next") } });
        host.Run(0.1);
        Assert.Empty(quitter.Get<Diary>()!.Lines);
        Assert.NotNull(host.Stage.Root.Children[^1].Find("Next")!.Stage);
    }

    [Fact]
    public void AFailureIsReportedAndNothingElseStops()
    {
        host.ExpectsErrors = true;
        var diary = new Diary();
        host.Stage.TimersDue += _ => throw new InvalidOperationException("timer");
        host.Stage.Root.Add(
            new DisplayObject { Components = { new Script { Framed = _ => throw new InvalidOperationException("frame") } } });
        host.Stage.Root.Add(new DisplayObject { Components = { new Unpaintable() } });
        host.Stage.Root.Add(new DisplayObject { Components = { diary } });
        host.Run(Stage.FixedStep);
        host.Draw().Dispose();
        host.Run(Stage.FixedStep);
        host.Draw().Dispose();
        Assert.Equal(["created", "started", "frame", "frame"], diary.Lines);
        Assert.Equal(["timer", "frame", "paint", "timer", "frame"], host.Errors.Select(error => error.Split('\n')[0]));
    }

    [Fact]
    public void ASceneThatACallbackLoadsComesWithTheNextFrameAndOneThatFailsLeavesAnEmptyStage()
    {
        host.ExpectsErrors = true;
        var stage = host.Stage;
        stage.Scenes["First"] = () =>
            new DisplayObject { Components = { new Script { Started = _ => stage.LoadScene("Broken") } } };
        stage.Scenes["Broken"] = () => throw new InvalidOperationException("no layout");
        stage.Scenes["Second"] = () => new DisplayObject("Second");
        stage.LoadScene("First");
        host.Run(Stage.FixedStep);
        Assert.Equal("First", stage.SceneName);
        host.Run(Stage.FixedStep);
        Assert.Null(stage.Scene);
        stage.LoadScene("Second");
        host.Run(Stage.FixedStep);
        Assert.Equal("Second", stage.Scene!.Name);
        Assert.Single(host.Errors);
    }

    [Fact]
    public void AComponentThatFailsWhileItsSceneLoadsLeavesTheRestOfTheSceneWhole()
    {
        host.ExpectsErrors = true;
        var (stage, diary) = (host.Stage, new Diary());
        stage.Scenes["Half"] = () => new DisplayObject
        {
            Components = { diary },
            Children =
            {
                new() { Components = { new Script { Created = _ => throw new InvalidOperationException("enter") } } },
                new() { Components = { new Indescribable() } },
                new("Box") { Components = { new Frame(100, 100), new TouchArea() } },
            },
        };
        host.Run(Stage.FixedStep);
        stage.LoadScene("Half");
        host.Run(2 * Stage.FixedStep);
        Assert.Equal(["created", "started", "frame", "frame"], diary.Lines);
        Assert.Equal(["enter", "describe"], host.Errors.Select(error => error.Split('\n')[0]));
        host.Click(stage.Scene!.Find("Box")!);
        using var picture = SkiaSharp.SKBitmap.FromImage(host.Draw());
        Assert.Equal(SkiaSharp.SKColors.White, picture.GetPixel(640, 360));
    }

    [Fact]
    public void AnEndlessTweenKeepsTimeAndAnOvershootingOneStaysOpaque()
    {
        var ball = host.Stage.Root.Add(new DisplayObject("Ball") { Components = { new Frame(100, 100) } });
        ball.RotateTo(360, 0.1f).Loop = true;
        host.Run(10.025);
        // 601 or 602 frames, of which 6 make a turn. What is left over at the end of a turn counts for the next.
        Assert.InRange(ball.Rotation, 1, 179);

        ball.Alpha = 1.02f;
        host.Run(Stage.FixedStep);
        using var picture = SkiaSharp.SKBitmap.FromImage(host.Draw());
        Assert.Equal(SkiaSharp.SKColors.White, picture.GetPixel(640, 360));
    }

    sealed class Script : Component, IStarted, IFrameUpdated
    {
        public Action<Script>? Created { get; init; }
        public Action<Script>? Started { get; init; }
        public Action<Script>? Framed { get; init; }
        public Action<Script>? Ended { get; init; }

        protected override void OnCreated() => Created?.Invoke(this);
        public void OnStart() => Started?.Invoke(this);
        public void OnFrame(float seconds) => Framed?.Invoke(this);
        protected override void OnDestroyed() => Ended?.Invoke(this);
    }

    sealed class Diary : Component, IStarted, IFrameUpdated
    {
        public List<string> Lines { get; } = [];

        protected override void OnCreated() => Lines.Add("created");
        public void OnStart() => Lines.Add("started");
        public void OnFrame(float seconds) => Lines.Add("frame");
        protected override void OnDestroyed() => Lines.Add("destroyed");
    }

    sealed class Indescribable : Widget
    {
        public override SkiaSharp.SKRect Reach => throw new InvalidOperationException("describe");
        public override void Draw(SkiaSharp.SKCanvas canvas, float alpha) { }
    }

    sealed class Unpaintable : Widget
    {
        public override void Draw(SkiaSharp.SKCanvas canvas, float alpha) => throw new InvalidOperationException("paint");
    }
}
