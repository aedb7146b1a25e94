using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Resources;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Avatars;

/// <summary>
/// The faces of many players in round pictures for their badges. Only one is painted in a frame, so that a long list scrolls
/// smoothly, and the last ones are kept.
/// </summary>
public sealed class AvatarPictures(ISerializer serializer)
{
    const int PaintedInFrame = 1, Most = 200;

    // Enough for a badge on the largest screen; smaller ones are drawn from it.
    const int Pixels = 192;

    readonly Dictionary<string, Picture> pictures = [];
    readonly Queue<string> order = [];
    int left = PaintedInFrame;

    /// <summary>What tells one look from another.</summary>
    public string Describe(AvatarProxy avatar) => serializer.Serialize(avatar.AvatarDto);

    public void BeginFrame() => left = PaintedInFrame;

    /// <summary>The face of a described look; none when it must wait for the next frame.</summary>
    public Picture? Find(string look)
    {
        if (pictures.TryGetValue(look, out var known) || left == 0) return known;
        left--;
        if (order.Count == Most) pictures.Remove(order.Dequeue());
        order.Enqueue(look);
        return pictures[look] = Paint(look);
    }

    /// <summary>All of a described look, painted as large as it is shown.</summary>
    public Picture PaintWhole(string look) =>
        new(AvatarPainter.Width, AvatarPainter.Height, canvas => AvatarPainter.Paint(canvas, Read(look)));

    AvatarProxy Read(string look) => new(serializer.Deserialize<AvatarDto>(look));

    Picture Paint(string look)
    {
        using var surface = SKSurface.Create(new SKImageInfo(Pixels, Pixels));
        surface.Canvas.Scale(Pixels / AvatarPainter.FaceSize);
        AvatarPainter.PaintFace(surface.Canvas, Read(look));
        var face = surface.Snapshot();
        return new Picture(Pixels, Pixels, canvas =>
            canvas.DrawImage(face, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
    }
}
