using SkiaSharp;

namespace Zorvanta.Engine.Widgets;

/// <summary>All that decides what a frame looks like. Frames that look alike share one picture.</summary>
readonly record struct FrameLook(float Width, float Height, float Radius, SKColor Color, SKColor BottomColor,
    SKColor BorderColor, float BorderWidth, SKColor ShadowColor, float ShadowSize, float ShadowDrop)
{
    /// <summary>How far the shadow reaches beyond the box.</summary>
    public float Margin => ShadowColor.Alpha > 0 ? 1.5f * ShadowSize + Math.Abs(ShadowDrop) : 0;
}
