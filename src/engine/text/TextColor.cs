using SkiaSharp;

namespace Zorvanta.Engine.Text;

/// <summary>From a character on, a text has this colour; none is the label's own.</summary>
public readonly record struct TextColor(int Start, SKColor? Color);
