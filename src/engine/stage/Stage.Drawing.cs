using SkiaSharp;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Resources;
using Zorvanta.Engine.Widgets;

namespace Zorvanta.Engine;

public sealed partial class Stage
{
    // The margin in pixels around a changed area, because still objects are moved to whole pixels and have smooth edges.
    const int Edge = 2;

    readonly List<Camera> cameras = [];
    readonly StillGround ground = new();
    bool isDrawing;

    internal FramePictures FramePictures { get; }

    /// <summary>The graphics card that draws the stage; null if there is none.</summary>
    internal GRRecordingContext? Card { get; private set; }

    public PaintingTime PaintingTime { get; } = new();

    public SKColor Background { get; set; } = SKColors.Black;

    /// <summary>
    /// Reports whether a new drawing would differ from the last one. If not, a host can keep the last one on the screen.
    /// </summary>
    public Look Look { get; } = new();

    // The transformation from stage units, with the origin in the centre and y upwards, to pixels.
    SKMatrix ToScreen
    {
        get
        {
            float scale = 1 / Screen.UnitsPerPixel;
            return new SKMatrix(scale, 0, Screen.Width / 2f, 0, -scale, Screen.Height / 2f, 0, 0, 1);
        }
    }

    /// <summary>Draws the stage as it was after the last frame. Without a camera, all layers are drawn.</summary>
    /// <param name="isKept">Whether the target still contains the last drawing, so that only changed parts must be drawn.</param>
    public void Draw(SKSurface target, bool isKept = false)
    {
        var (firstChanged, changed) = (Look.FirstChanged, Look.Changed);
        Look.BeginDrawing();
        isDrawing = true;
        Atlases.Pages.Settle(Card = target.Context);
        PaintingTime.Begin();
        ScreenPictures.Settle();
        var canvas = target.Canvas;
        var toScreen = ToScreen;
        canvas.ResetMatrix();
        int whole = canvas.Save();
        isKept &= cameras.TrueForAll(camera => camera.Look(toScreen) == toScreen && camera.Blur == 0);
        ground.Begin(target, Background, firstChanged, isKept ? SKRect.Inflate(toScreen.MapRect(changed), Edge, Edge) : null);
        var all = Root.Panel!;
        bool anyCamera = false;
        foreach (var camera in cameras)
        {
            if (!camera.IsShown) continue;
            anyCamera = true;
            camera.Draw(target, toScreen, new SKSizeI(Screen.Width, Screen.Height), all, ground);
        }
        if (!anyCamera) all.Draw(canvas, toScreen, uint.MaxValue, ground);
        canvas.RestoreToCount(whole);
        isDrawing = false;
        // New pictures move to a shared page with the next drawing.
        if (Atlases.Pages.HasNew) Look.Change();
    }

    /// <summary>
    /// Renders one object with its descendants into a picture of its own, exactly as on the screen. The object's position is in
    /// the centre.
    /// </summary>
    public SKImage Capture(DisplayObject subject, int width, int height)
    {
        using var surface = DrawingSurfaces.Create(Card, new SKImageInfo(width, height));
        var group = new Panel();
        subject.Arrange(subject.Parent?.Arranged ?? SKMatrix.Identity, 1, group);
        group.Sort();
        var toScreen = ToScreen;
        var middle = toScreen.MapPoint(subject.Arranged.TransX, subject.Arranged.TransY);
        // Moved by whole pixels, so that the pictures rendered for the screen can be used.
        var move = SKMatrix.CreateTranslation(MathF.Round(width / 2f - middle.X), MathF.Round(height / 2f - middle.Y));
        PaintingTime.DrawWhole(() => group.Draw(surface.Canvas, move.PreConcat(toScreen), uint.MaxValue));
        return surface.Snapshot();
    }

    /// <summary>The topmost enabled touch area at a point of the stage, or null.</summary>
    public TouchArea? Find(SKPoint point)
    {
        bool anyCamera = false;
        for (int i = cameras.Count - 1; i >= 0; i--)
        {
            var camera = cameras[i];
            if (!camera.IsShown) continue;
            anyCamera = true;
            var seen = camera.Look(SKMatrix.Identity).TryInvert(out var inverse) ? inverse.MapPoint(point) : point;
            if (Root.Panel!.Find(seen, camera.Layers) is { } found) return found;
        }
        return anyCamera ? null : Root.Panel!.Find(point, uint.MaxValue);
    }

    internal DisplayObject? FindWidget(SKPoint point, Func<DisplayObject, bool> counts) => Root.Panel!.FindWidget(point, counts);

    void AddCamera(Camera camera)
    {
        cameras.RemoveAll(other => other.IsDestroyed);
        int place = cameras.FindIndex(other => other.Order > camera.Order);
        cameras.Insert(place < 0 ? cameras.Count : place, camera);
    }

    void Arrange()
    {
        var all = Root.Panel!;
        all.Items.Clear();
        for (int i = 0; i < Root.Children.Count; i++) Root.Children[i].Arrange(SKMatrix.Identity, 1, all);
        all.Sort();
        Describe();
    }

    void Describe()
    {
        Look.Begin();
        Look.Add(Screen);
        Look.Add(Background);
        bool anyCamera = false;
        foreach (var camera in cameras)
        {
            if (!camera.IsShown) continue;
            anyCamera = true;
            camera.Describe(Look, Root.Panel!);
        }
        if (!anyCamera) Root.Panel!.Describe(Look, uint.MaxValue);
        Look.End();
    }
}
