using SkiaSharp;

namespace Zorvanta.Engine.Display;

public static class Pivots
{
    public static readonly SKPoint TopLeft = new(0, 0), Top = new(0.5f, 0), TopRight = new(1, 0);
    public static readonly SKPoint Left = new(0, 0.5f), Center = new(0.5f, 0.5f), Right = new(1, 0.5f);
    public static readonly SKPoint BottomLeft = new(0, 1), Bottom = new(0.5f, 1), BottomRight = new(1, 1);
}
