using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Headless;

namespace Zorvanta.Engine.Tests;

public sealed class StillGroundTest
{
    /// <summary>
    /// A window keeps a picture of everything below the moving objects. Whatever changes there, it must look like a new drawing.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void TheKeptPictureOfStillObjectsFollowsEveryChange(float blur)
    {
        using HeadlessStage window = new(width: 640, height: 360), other = new(width: 640, height: 360);
        var (size, random) = (new SKImageInfo(window.Stage.Screen.Width, window.Stage.Screen.Height), new Random(1));
        using var shown = SKSurface.Create(size);
        Build(window.Stage.Root, blur);
        Build(other.Stage.Root, blur);
        bool isKept = false;
        for (int change = 0; change < 40; change++)
        {
            int seed = random.Next();
            Change(window.Stage.Root, seed);
            Change(other.Stage.Root, seed);
            for (int frame = random.Next(1, 40); frame > 0; frame--)
            {
                Move(window);
                Move(other);
                window.Stage.Draw(shown, isKept);
                isKept = true;
                // This draws on a new canvas each time, for which nothing is kept yet.
                other.Draw().Dispose();
            }
            window.Stage.Draw(shown, isKept);
            using var anew = other.Draw();
            using SKPixmap expected = anew.PeekPixels(), seen = shown.PeekPixels();
            Assert.True(expected.GetPixelSpan().SequenceEqual(seen.GetPixelSpan()), $"Wrong after change {change}.");
        }
    }

    static void Build(DisplayObject root, float blur)
    {
        root.Add(new DisplayObject { Components = { new Camera { Layers = 1, Blur = blur } } });
        root.Add(new DisplayObject { Components = { new Camera { Layers = 2, Order = 1 } } });
        for (int i = 0; i < 24; i++)
        {
            var box = new Frame(200, 120) { Color = new SKColor((uint)(0xC0402010 + i * 0x00070B0D)) };
            var item = new DisplayObject($"{i}") { X = i * 40 - 480, Y = i % 5 * 60 - 120, Layer = i / 12 };
            item.Add(box);
            if (i % 8 == 3) item.Add(new Panel { Clip = new SKRect(-80, -40, 80, 40) });
            item.Add(new DisplayObject("Inner") { X = 50, Layer = item.Layer }).Add(new Frame(90, 90));
            root.Add(item);
        }
        root.Add(new DisplayObject("Runner") { X = 60, Y = 40, ScaleX = 1.5f, Components = { new Runner() } });
    }

    sealed class Runner : Widget
    {
        public float Place { get; set; }

        public override SKRect Reach => new(-50, -10, 50, 10);

        public override void Draw(SKCanvas canvas, float alpha)
        {
            using var paint = new SKPaint { Color = SKColors.Orange.WithAlpha((byte)(200 * alpha)), IsAntialias = true };
            canvas.DrawCircle(Place % 80 - 40, 0, 9, paint);
        }
    }

    static void Move(HeadlessStage host)
    {
        // At times only the runner moves, within its reach.
        if (host.Stage.Frame % 50 < 20) host.Stage.Root.Find("23")!.X -= 1;
        host.Stage.Root.Find("Runner")!.Get<Runner>()!.Place += 1.7f;
        host.Run(Stage.FixedStep);
    }

    static void Change(DisplayObject root, int seed)
    {
        var random = new Random(seed);
        var item = root.Find($"{random.Next(23)}")!;
        switch (random.Next(6))
        {
            case 0: item.IsActive = !item.IsActive; break;
            case 1: item.Widget!.Color = new SKColor((uint)random.Next() | 0xFF000000); break;
            case 2: item.Depth = random.Next(3); break;
            case 3: item.Find("Inner")!.Y += 20; break;
            case 4: item.Alpha = random.NextSingle(); break;
            default:
                if (item.Get<Panel>() is { } panel) panel.Clip = new SKRect(-random.Next(99), -30, 60, 60);
                else item.Layer = 1 - item.Layer;
                break;
        }
    }
}
