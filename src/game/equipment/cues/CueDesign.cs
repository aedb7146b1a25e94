using SkiaSharp;

namespace Zorvanta.Game.Equipment;

/// <summary>
/// The look of a cue. Its parts from the tip are the shaft, forearm, grip and butt, with metal rings between them.
/// </summary>
public sealed record CueDesign(
    string Name, Func<string> Title, CueFinish Shaft, CueFinish Forearm, CueFinish Grip, CueFinish Butt)
{
    public SKColor Rings { get; init; } = new(0xD8, 0xC8, 0x9C);
    public SKColor Tip { get; init; } = new(0x3C, 0x6F, 0xA8);
    public CueShape Shape { get; init; }
}
