using SkiaSharp;

namespace Zorvanta.Game.Equipment;

/// <summary>The surface of one part of a cue: its ground colour, and the colours of its pattern.</summary>
public sealed record CueFinish(CuePattern Pattern, SKColor Ground, SKColor Figure, SKColor Accent);
