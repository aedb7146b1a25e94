using SkiaSharp;
using Zorvanta.Contract.Avatars;
using Zorvanta.Engine.Display;
using Zorvanta.Engine.Widgets;
using Zorvanta.Game.Ui;

namespace Zorvanta.Game.Avatars;

/// <summary>Creates portraits of players. The object's <see cref="AvatarDisplayView"/> can show another avatar later.</summary>
public static class Portraits
{
    /// <summary>Creates a face in a ring, as shown beside a player's name.</summary>
    public static DisplayObject Face(float size, AvatarProxy? avatar = null, SKColor? ring = null)
    {
        float edge = Math.Max(2, size / 22);
        return Create(
            new Frame(size, size, size / 2)
            {
                Color = Palette.Lamp,
                BottomColor = Palette.Slate,
                BorderColor = ring ?? Palette.Brass,
                BorderWidth = edge,
                ShadowColor = Palette.Shadow,
                ShadowSize = 8,
                ShadowDrop = 3,
            },
            // Slightly larger than the opening of the ring, so that no gap shows between them.
            new Sprite { Width = size - 2 * edge + 1.5f, Height = size - 2 * edge + 1.5f }, false, avatar);
    }

    /// <summary>Creates a portrait of the whole avatar with its clothes.</summary>
    public static DisplayObject Whole(float width, AvatarProxy? avatar = null)
    {
        float height = width * AvatarPainter.Height / AvatarPainter.Width;
        return Create(
            new Frame(width + 8, height + 8, 6) { Color = Palette.BrassDark, ShadowColor = Palette.Shadow },
            new Sprite { Width = width, Height = height }, true, avatar);
    }

    /// <summary>Darkens a face that isn't active. If it were transparent instead, the background would shine through.</summary>
    public static void SetInShadow(this DisplayObject face, bool isInShadow)
    {
        face.Get<AvatarDisplayView>()!.Picture.Color = isInShadow ? new SKColor(0xFF808080) : SKColors.White;
        ((Frame)face.Widget!).BorderColor = isInShadow ? Palette.Faint : Palette.Brass;
    }

    static DisplayObject Create(Frame frame, Sprite picture, bool isWhole, AvatarProxy? avatar)
    {
        var view = new AvatarDisplayView(picture, isWhole);
        view.BindAvatar(avatar);
        return new DisplayObject("Portrait")
        {
            Components = { frame, view },
            Children = { new("Picture") { Components = { picture } } }
        };
    }
}
