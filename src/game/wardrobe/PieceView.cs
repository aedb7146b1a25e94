using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Game.Avatars;

namespace Zorvanta.Game.Wardrobe;

/// <summary>The part of the portrait that shows a piece best.</summary>
/// <param name="X">The middle of a square part of the portrait, like <paramref name="Y"/>.</param>
/// <param name="Without">The types of pieces that are taken off because they would cover it.</param>
sealed record PieceView(float X, float Y, float Size, params string[] Without)
{
    /// <summary>The radius of the picture's corners, divided by its width.</summary>
    const float Corner = 0.05f;

    /// <summary>A hairstyle that doesn't cover the ears.</summary>
    const string ShortHair = "39";

    static readonly PieceView Face = new(215, 262, 330);
    static readonly PieceView Eyes = new(215, 256, 230, AvatarTypes.GLASSES, AvatarTypes.HEADPIECE);
    static readonly PieceView Mouth = new(215, 330, 230);
    static readonly PieceView Room = new(215, 215, 430);
    static readonly PieceView Shoulders = new(215, 385, 430);
    static readonly PieceView Ears = new(215, 280, 260, AvatarTypes.HAIR, AvatarTypes.HEADPIECE);

    static readonly Dictionary<string, PieceView> ByType = new()
    {
        [AvatarTypes.HAIR] = new(215, 230, 400, AvatarTypes.HEADPIECE),
        [AvatarTypes.HEADPIECE] = new(215, 200, 400),
        [AvatarTypes.EYES] = Eyes,
        [AvatarTypes.EYEBROWS] = Eyes,
        [AvatarTypes.EYE_FEATURE] = Eyes,
        [AvatarTypes.GLASSES] = new(215, 262, 270),
        [AvatarTypes.FOREHEAD] = Eyes with { Y = 200 },
        [AvatarTypes.NOSE] = Mouth with { Y = 290 },
        [AvatarTypes.MOUTH] = Mouth,
        [AvatarTypes.MOUTH_FEATURE] = Mouth,
        [AvatarTypes.MOUSTACHE] = Mouth,
        [AvatarTypes.BEARD] = new(215, 310, 300),
        [AvatarTypes.EARS] = Ears,
        [AvatarTypes.EARRINGS] = Ears,
        [AvatarTypes.BASE_CLOTHES] = new(215, 455, 290, AvatarTypes.TOP_CLOTHES, AvatarTypes.NECKPIECE),
        [AvatarTypes.TOP_CLOTHES] = new(215, 445, 310, AvatarTypes.NECKPIECE),
        [AvatarTypes.NECKPIECE] = new(215, 440, 300),
    };

    public static PieceView Of(string type, string id) => type == AvatarTypes.MISCELANEOUS
        ? Things.StandsInFront(id) ? Shoulders : Room
        : ByType.GetValueOrDefault(type, Face);

    /// <summary>Returns a copy of the avatar that wears the piece.</summary>
    public AvatarProxy Try(AvatarProxy avatar, string type, string id)
    {
        var dressed = avatar.Clone();
        foreach (string other in Without) dressed.ChangeComponent(new(other, other == AvatarTypes.HAIR ? ShortHair : null));
        dressed.ChangeComponent(new(type, id));
        return dressed;
    }

    /// <summary>Paints the picture. Can be called from several threads at once.</summary>
    public SKImage Paint(AvatarProxy avatar, int pixels)
    {
        using var surface = SKSurface.Create(new SKImageInfo(pixels, pixels));
        var canvas = surface.Canvas;
        canvas.Save();
        canvas.Scale(pixels / Size);
        canvas.Translate(Size / 2 - X, Size / 2 - Y);
        AvatarPainter.Paint(canvas, avatar);
        canvas.Restore();
        var frame = new SKRoundRect(new SKRect(0, 0, pixels, pixels), pixels * Corner);
        canvas.ClipRoundRect(frame, SKClipOperation.Difference, antialias: true);
        canvas.Clear();
        return surface.Snapshot();
    }
}
