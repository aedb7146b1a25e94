using SkiaSharp;
using Zorvanta.Engine.Contexts;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Text;
using Zorvanta.Engine.Tweens;
using Zorvanta.Engine.Widgets;
using Zorvanta.Headless;

namespace Zorvanta.Engine.Tests;

public sealed class StageTest
{
    [Fact]
    public void EventsGoToTheTopmostObjectAndAClickedObjectMayVanish()
    {
        using var host = new HeadlessStage();
        var clicks = new List<string>();
        DisplayObject Button(string name, float x, int depth) => new(name)
        {
            X = x,
            Depth = depth,
            Components =
            {
                new Frame(200, 80, 12) { Color = SKColors.SteelBlue },
                new TouchArea { Clicked = () => clicks.Add(name) },
            },
            Children = { new("Text") { Components = { new Label(name, 28, TextWeight.SemiBold) } } },
        };
        var below = Button("Below", 0, 0);
        var above = Button("Above", 50, 1);
        host.Stage.Root.Children.Add(above);
        host.Stage.Root.Children.Add(below);
        host.Run(0.1);

        host.Click(above);
        host.MoveTo(-80, 0);
        host.Press();
        host.Release();
        Assert.Equal(["Above", "Below"], clicks);

        above.Get<TouchArea>()!.Clicked = above.Destroy;
        host.Click(above);
        host.MoveTo(50, 0);
        host.Press();
        host.Release();
        Assert.Equal(["Above", "Below", "Below"], clicks);
        host.SavePng(Path.Combine(Path.GetTempPath(), "zorvanta", "stage.png"));
    }

    [Fact]
    public void ADragInsideAListScrollsItAndIsNoClick()
    {
        using var host = new HeadlessStage();
        float dragged = 0;
        bool clicked = false;
        var row = new DisplayObject("Row")
        {
            Components = { new Frame(300, 60), new TouchArea { Clicked = () => clicked = true } },
        };
        host.Stage.Root.Children.Add(new DisplayObject("List")
        {
            Components = { new TouchArea { Size = new SKSize(400, 400), Dragged = by => dragged += by.Y } },
            Children = { row },
        });
        host.Run(0.1);

        host.MoveTo(row);
        host.Drag(0, 20);
        Assert.Equal(20, dragged, 2);
        Assert.False(clicked);
        host.Click(row);
        Assert.True(clicked);
    }

    [Fact]
    public void ANewTweenTakesOverAndATweenEndsWithItsObject()
    {
        using var host = new HeadlessStage();
        var ball = host.Stage.Root.Add(new DisplayObject("Ball"));
        bool firstFinished = false, lastFinished = false;
        ball.MoveTo(100, 0, 1).Finished = () => firstFinished = true;
        host.Run(0.5);
        Assert.Equal(50, ball.X, 1);
        ball.MoveTo(0, 0, 0.5f).Finished = () => lastFinished = true;
        host.Run(1);
        Assert.Equal((0f, false, true), (ball.X, firstFinished, lastFinished));

        // A slow frame doesn't make the tween jump.
        ball.MoveTo(100, 0, 1);
        host.Stage.Advance(0.25);
        Assert.InRange(ball.X, 1, 5);

        ball.FadeTo(0, 1).Finished = () => firstFinished = true;
        ball.Destroy();
        host.Run(2);
        Assert.False(firstFinished);
        Assert.Equal(0, host.Stage.Tweens.Count);
    }

    [Fact]
    public void TextIsBrokenAtBlanksAndFitsItsWidth()
    {
        const string text = "Play carambole against a friend at this table, à tour de rôle.";
        var style = new TextStyle(24);
        using var free = new TextLayout(text, style);
        using var broken = new TextLayout(text, style, 200);
        Assert.Equal(1, free.LineCount);
        Assert.InRange(broken.LineCount, (int)(free.Width / 200), 7);
        Assert.InRange(broken.Width, 100, 200);
        using var longWord = new TextLayout(new string('m', 100), style, 200);
        Assert.InRange(longWord.Width, 150, 200);
    }

    [Fact]
    public void AnObjectIsDrawnInItsPlaceAndClippedByItsPanel()
    {
        using var host = new HeadlessStage(width: 1024, height: 768);
        host.Stage.Root.Children.Add(new DisplayObject
        {
            Components = { new Panel { Clip = new SKRect(0, -100, 100, 100) } },
            Children = { new() { Components = { new Frame(200, 200) { Color = SKColors.Red } } } },
        });
        host.Run(0.1);
        using var picture = SKBitmap.FromImage(host.Draw());
        Assert.Equal(SKColors.Red, picture.GetPixel(512 + 50, 384 - 50));
        Assert.Equal(SKColors.Black, picture.GetPixel(512 - 50, 384));
        Assert.Equal(SKColors.Black, picture.GetPixel(512 + 50, 384 - 110));
    }

    [Fact]
    public void ABlurredCameraFillsTheWindowToItsEdges()
    {
        using var host = new HeadlessStage(width: 1023, height: 767);
        host.Stage.Root.Add(new DisplayObject { Components = { new Camera { Blur = 4 } } });
        host.Stage.Root.Add(new DisplayObject { Components = { new Frame(1200, 900) { Color = SKColors.Red } } });
        host.Run(0.1);
        using var picture = SKBitmap.FromImage(host.Draw());
        Assert.All([(0, 0), (1022, 0), (0, 766), (1022, 766)], corner =>
            Assert.Equal(SKColors.Red, picture.GetPixel(corner.Item1, corner.Item2)));
    }

    [Fact]
    public void AnObjectIsCapturedAloneAndTheStageStaysAsItIs()
    {
        using var host = new HeadlessStage(width: 2048, height: 1536);
        var badge = new DisplayObject("Badge")
        {
            X = 300,
            Components = { new Frame(40, 40) { Color = SKColors.Red } },
            Children = { new() { Y = 10, Components = { new Frame(40, 20) { Color = SKColors.Lime } } } },
        };
        host.Stage.Root.Add(
            new DisplayObject { Components = { new Frame(1024, 768) { Color = SKColors.Blue } }, Children = { badge } });
        host.Run(0.1);
        using var captured = SKBitmap.FromImage(host.Stage.Capture(badge, 100, 100));
        Assert.Equal((SKColors.Lime, SKColors.Red), (captured.GetPixel(50, 20), captured.GetPixel(50, 80)));
        Assert.Equal(0, captured.GetPixel(5, 50).Alpha);
        host.Run(0.1);
        using var picture = SKBitmap.FromImage(host.Draw());
        Assert.Equal((SKColors.Lime, SKColors.Blue), (picture.GetPixel(1624, 748), picture.GetPixel(1024, 768)));
    }

    [Theory]
    [InlineData(50)]
    [InlineData(600)]
    public void APreparedPictureIsNotPaintedAgainWhenItIsShown(int size)
    {
        int paintings = 0;
        using var picture = new Picture(100, 100, canvas =>
        {
            paintings++;
            canvas.Clear(SKColors.Red);
        });
        picture.Prepare(new(size, size));
        using var screen = new SKBitmap(size, size);
        using var canvas = new SKCanvas(screen);
        picture.Draw(canvas, new(0, 0, size, size), isStill: true);
        Assert.Equal((1, SKColors.Red), (paintings, screen.GetPixel(size / 2, size / 2)));
    }

    /// <summary>For example when a panel closes just after it has been shown in a new size.</summary>
    [Fact]
    public void APictureCanBeDisposedRightAfterADrawingAndIsPaintedAnew()
    {
        using var host = new HeadlessStage(width: 1024, height: 768);
        host.Stage.Atlases["test"].Add("square", () => new Picture(100, 100, canvas => canvas.Clear(SKColors.Red)));
        host.Stage.Root.Add(new DisplayObject { Components = { new Sprite("test", "square") } });
        for (int drawing = 0; drawing < 2; drawing++)
        {
            host.Run(Stage.FixedStep);
            using var picture = SKBitmap.FromImage(host.Draw());
            Assert.Equal(SKColors.Red, picture.GetPixel(512, 384));
            host.Stage.Atlases.Find("test", "square")!.Dispose();
        }
    }

    /// <summary>The picture is left out while another thread paints it, and appears by itself.</summary>
    [Fact]
    public void FramesDontWaitForAPictureThatIsSlowToPaint()
    {
        using var mayBePainted = new ManualResetEventSlim();
        using var host = new HeadlessStage(width: 1024, height: 768);
        using var window = SKSurface.Create(new SKImageInfo(1024, 768));
        using var picture = new Picture(100, 100, canvas =>
        {
            mayBePainted.Wait();
            canvas.Clear(SKColors.Red);
        })
        {
            IsDear = true,
        };
        host.Stage.PaintingTime.IsLimited = true;
        host.Stage.Root.Add(new DisplayObject { Components = { new Sprite { Picture = picture } } });
        for (int frame = 0; frame < 30; frame++) Assert.Equal(SKColors.Black, Show());
        mayBePainted.Set();
        do Show();
        while (host.Stage.Look.HasChanged);
        Assert.Equal(SKColors.Red, Show());

        SKColor Show()
        {
            host.Run(Stage.FixedStep);
            host.Stage.Draw(window);
            using var pixels = window.PeekPixels();
            return pixels.GetPixelColor(512, 384);
        }
    }

    [Fact]
    public void ASceneHasItsOwnContextAndSeesWhatTheRootShares()
    {
        using var host = new HeadlessStage();
        var core = new ContextView(context => context.Injector.Share<Rules>());
        host.Stage.Kept.Children.Add(new DisplayObject("Core") { Components = { core } });
        host.Stage.Scenes["Home"] = () => new DisplayObject("Home")
        {
            Components = { new ContextView(home => home.Injector.Bind<Scores>()) },
            Children = { new() { IsActive = false, Components = { new ScoreView() } } },
        };
        host.Stage.LoadScene("Home");
        host.Run(0.1);

        var view = host.Stage.Scene!.GetInTree<ScoreView>().Single();
        var rules = core.Context!.Injector.Get<Rules>();
        Assert.Equal(3, view.Score);
        Assert.Same(rules, view.Scores.Rules);
        Assert.Throws<InvalidOperationException>(core.Context.Injector.Get<Scores>);
        rules.Scored.Send(2);
        Assert.Equal(5, view.Score);

        host.Stage.Scene.Destroy();
        rules.Scored.Send(2);
        Assert.Equal(5, view.Score);
    }

    sealed class Rules
    {
        public Signal<int> Scored { get; } = new();
        public int FirstScore => 3;
    }

    sealed class Scores(Rules rules)
    {
        public Rules Rules => rules;
    }

    sealed class ScoreView : View
    {
        public int Score { get; private set; }

        [Inject] public Scores Scores { get; set; } = null!;

        [PostConstruct]
        public void Init()
        {
            Score = Scores.Rules.FirstScore;
            Listen(Scores.Rules.Scored, points => Score += points);
        }
    }
}
