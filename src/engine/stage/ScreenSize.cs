namespace Zorvanta.Engine;

/// <summary>
/// The window's size in pixels. The stage is <see cref="DesignHeight"/> units high, whatever the resolution. If the window is
/// narrower than 4:3, the stage is higher, so that the whole <see cref="DesignWidth"/> remains visible.
/// </summary>
public readonly record struct ScreenSize(int Width, int Height)
{
    public const float DesignHeight = 768, DesignWidth = 1024;

    public float UnitsPerPixel => Math.Max(DesignHeight / Math.Max(1, Height), DesignWidth / Math.Max(1, Width));

    /// <summary>The screen's size in UI units.</summary>
    public float UnitWidth => Width * UnitsPerPixel;
    public float UnitHeight => Height * UnitsPerPixel;
}
