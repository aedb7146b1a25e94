using SkiaSharp;

namespace Zorvanta.Engine.Resources;

/// <summary>A picture painted for one size: the image that it is in, and its place there.</summary>
sealed record PaintedPicture(Func<SKImage> Image, SKRect Place);
