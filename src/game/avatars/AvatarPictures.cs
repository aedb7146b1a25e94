using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Resources;
using Zorvanta.Protocol;

namespace Zorvanta.Game.Avatars;

/// <summary>
/// Paints and caches the round pictures of players' faces. To keep long lists scrolling smoothly, it paints only one face per
/// frame.
/// </summary>
public sealed class AvatarPictures(ISerializer serializer)
{
    const int PaintedInFrame = 1, Most = 200;

    // Large enough for the largest screen. Smaller pictures are scaled down.
    const int Pixels = 192;

    readonly Dictionary<string, Picture> pictures = [];
    readonly Queue<string> order = [];
    int left = PaintedInFrame;

    /// <summary>Describes the look of an avatar in a text, which is the key of its picture.</summary>
    public string Describe(AvatarProxy avatar) => serializer.Serialize(avatar.AvatarDto);

    public void BeginFrame() => left = PaintedInFrame;

    /// <summary>Returns the picture of a face, or null if it must wait for the next frame.</summary>
    public Picture? Find(string look)
    {
        if (pictures.TryGetValue(look, out var known) || left == 0) return known;
        left--;
        if (order.Count == Most) pictures.Remove(order.Dequeue());
        order.Enqueue(look);
        return pictures[look] = Paint(look);
    }

    /// <summary>Returns the picture of the whole avatar. It is painted at the size at which it is shown.</summary>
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
