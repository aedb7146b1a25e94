using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;

namespace Zorvanta.Game.Wardrobe;

/// <summary>
/// Shows a piece on the player's own avatar. The old picture stays until <see cref="Paint"/> has painted the new one.
/// </summary>
sealed class PiecePicture(string type, string id) : Widget
{
    readonly PieceView view = PieceView.Of(type, id);
    readonly SKPaint paint = new();
    AvatarProxy? shown, next;
    SKImage? image;

    public bool IsDue => next != null;

    public void Show(AvatarProxy avatar)
    {
        var dressed = view.Try(avatar, type, id);
        next = shown?.LooksLike(dressed) == true ? null : dressed;
    }

    /// <summary>Several pictures can be painted at the same time, each on its own thread.</summary>
    public void Paint()
    {
        var old = image;
        image = view.Paint(next!, (int)MathF.Ceiling(Width / Stage.Screen.UnitsPerPixel));
        old?.Dispose();
        (shown, next) = (next, null);
    }

    public override void Draw(SKCanvas canvas, float alpha)
    {
        if (image == null) return;
        paint.Color = SKColors.White.WithAlpha((byte)(255 * alpha));
        canvas.DrawImage(image, new SKRect(0, 0, Width, Height), new SKSamplingOptions(SKFilterMode.Linear), paint);
    }

    protected override void Describe(Look look) => look.Add(image);

    protected override void OnDestroyed()
    {
        image?.Dispose();
        paint.Dispose();
    }
}
